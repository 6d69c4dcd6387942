/** Dialogs of every feature. */
export const Modal = {
  note: '注意',
  max_location_number: '最多可選擇{{value}}個地區',
  remain: '餘下 ',
  sec: ' 秒',
  neverAgain: '不再顯示',
  auth: '請在設定中允許使用麥克風',
  goToSetting: '前往設定',
} as const;
