export const TutorLanguageEditPage = {
  language: '語言一',
  language_ii: '語言二',
  selectLan: '請選擇語言',
} as const;
