/** The calendar sheet. Its limit reads `canselect`, the number, `day`. */
export const ModalCalendarInput = {
  follow: '順延',
  canselect: '最多只可選擇',
  day: '日',
  monthPattern: 'YYYY年M月',
  dayPattern: 'YYYY年M月D日',
} as const;
