/**
 * Weekdays as single characters, shorter than those in `sections/TimeTable.ts`.
 */
export const TimeTable = {
  Sun: '日',
  Mon: '一',
  Tue: '二',
  Wed: '三',
  Thu: '四',
  Fri: '五',
  Sat: '六',
} as const;
