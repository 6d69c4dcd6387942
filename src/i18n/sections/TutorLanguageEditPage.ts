/**
 * Labels for up to two languages, with `temp` as a sample introduction.
 */
export const TutorLanguageEditPage = {
  language: '語言一',
  language_ii: '語言二',
  selectLan: '請選擇語言',
  selfIntro: '自我介紹',
  temp: '你好！我的課堂以會話為主，配合生活情境練習，讓學生敢於開口、說得自然。',
  exp: '教學經驗',
} as const;
