/**
 * Texts for entering one's current secondary school, or having none yet.
 */
export const SecondarySchoolSearchView = {
  notyethave: '暫未有',
  currentSecondary: '就讀中學',
  inputcurrentSecondary: '請輸入就讀中學',
} as const;
