/**
 * Labels for up to two instruments; `backgroundTemp` and `expTemp` are sample texts, and the
 * `year` texts are units for a number.
 */
export const TutorMusicEditPage = {
  instrument: '樂器一',
  instrument_ii: '樂器二',
  selectInst: '請選擇樂器',
  backgroundTemp:
    '我自小學習音樂，已考獲演奏級資格，亦曾參與樂團演出。我會按學生的程度和興趣選曲，兼顧技巧、樂理和考級需要。',
  expTemp: '曾教授不同年齡的學生，由初學至八級都有，多位學生在考級中取得優異成績。',
  musicBackground: '音樂背景',
  exp: '教學經驗',
  year: '年',
  yearAbove: '年以上',
} as const;
