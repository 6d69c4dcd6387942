export const SearchCaseManager = { fee: '學費', comment: '評分' } as const;
