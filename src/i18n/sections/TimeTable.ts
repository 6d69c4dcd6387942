/** The weekly time table, with day names short enough for its narrow columns. */
export const TimeTable = {
  selectTime: '選擇時間',
  Sun: '週日',
  Mon: '週一',
  Tue: '週二',
  Wed: '週三',
  Thu: '週四',
  Fri: '週五',
  Sat: '週六',
} as const;
