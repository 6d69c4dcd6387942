export const SecondarySchoolSearchView = { notyethave: '暫未有' } as const;
