/** The calendar sheet. The sentence about its limit is `canselect`, the number and `day`. */
export const ModalCalendarInput = {
  follow: '順延',
  canselect: '最多只可選擇',
  day: '日',
  monthPattern: 'YYYY年M月',
  dayPattern: 'YYYY年M月D日',
} as const;
