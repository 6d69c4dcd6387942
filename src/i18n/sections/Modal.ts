/** Dialogs of every feature. */
export const Modal = {
  note: '注意',
  max_location_number: '最多可選擇{{value}}個地區',
  remain: '餘下 ',
  sec: ' 秒',
  neverAgain: '不再顯示',
  verified_show_warning: '每個公開考試須最少公開一科成績',

  remin: '提示',
  tr: '暱稱不可包含聯絡方法、科目、分數或「DSE」，請重新輸入。',

  forgot: '忘記密碼',
  uremail: '你的電郵地址',
  writeeamil: '請輸入註冊時使用的電郵地址',
  emailerr: '電郵地址不正確',
  sent: '重設密碼的電郵已發送，請查看收件箱',

  auth: '請在設定中允許使用咪高峰',
  goToSetting: '前往設定',
  /** Names of the media widgets' pictures, for screen readers. */
  media: {
    play: '播放',
    pause: '暫停',
    stop: '停止',
    resume: '繼續錄音',
    position: '播放位置',
    picture: '圖片',
    map: '地圖',
    noMap: '未能載入地圖，請檢查網絡連線',
  },
} as const;
