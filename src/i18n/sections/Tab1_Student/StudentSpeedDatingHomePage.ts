/**
 * The heading for the filters that narrow a search.
 */
export const StudentSpeedDatingHomePage = {
  filterOptions: '篩選條件',
} as const;
