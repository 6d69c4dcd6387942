/**
 * Labels for searching certified tutors, with a prompt to choose a subject.
 */
export const HomePage = {
  premiumsearch: '搜尋認證導師',
  selectSub: '請選擇科目',
} as const;
