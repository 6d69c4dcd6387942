/** What a search can be sorted by. */
export const SearchCaseManager = {
  fee: '學費',
  comment: '評價',
} as const;
