/**
 * Weekday names in two lengths, and endings for elapsed time. An s before the key selects the
 * short form: mon is 星期一, smon is 一.
 */
export const weekDayTexts = {
  weekDay: {
    mon: '星期一',
    tue: '星期二',
    wed: '星期三',
    thu: '星期四',
    fri: '星期五',
    sat: '星期六',
    sun: '星期日',
    smon: '一',
    stue: '二',
    swed: '三',
    sthu: '四',
    sfri: '五',
    ssat: '六',
    ssun: '日',
  },
  /** A number stands before the first two. */
  NumebrOfDays: { daysBefore: '日前', hoursBefore: '小時前', recently: '剛剛' },
} as const;
