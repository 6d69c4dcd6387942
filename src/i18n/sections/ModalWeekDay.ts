/** The weekdays on which the lessons of a course repeat. */
export const ModalWeekDay = {
  selected: '選擇上課日',
  mon: '星期一',
  tue: '星期二',
  wed: '星期三',
  thu: '星期四',
  fri: '星期五',
  sat: '星期六',
  sun: '星期日',
} as const;
