export const TutorMusicEditPage = {
  instrument: '樂器一',
  instrument_ii: '樂器二',
  selectInst: '請選擇樂器',
} as const;
