/** The headings in the table of platform fees. */
export const TutorCasePriceTable = {
  header_level: '學生級別',
  title_individual: '一對一',
  title_group: '小組',
} as const;
