/** The weekly time table, with day names short enough for its narrow columns. */
export const TimeTable = {
  selectTime: '選擇時間',
  Sun: '周日',
  Mon: '周一',
  Tue: '周二',
  Wed: '周三',
  Thu: '周四',
  Fri: '周五',
  Sat: '周六',
} as const;
