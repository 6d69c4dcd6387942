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

  tip: '尚差一步',
  tipcontent: '接受此個案前，請先完成以下兩項：',
  upload: '上傳成績證書',
  completed: '(已完成)',
  tipnote: '證書只用作核實成績，不會公開',
  bind: '綁定信用卡或存入按金',
  note2: '備註',
  tt: '配對成功前不會收取任何費用。',
  tt2_1: ' 上傳證書後，',
  tt2_2: '毋須等待審核',
  tt2_3: '即可接受個案。',
  tt3: '配對成功前不會收取任何費用。',

  videotutorial: '視像補習',
  '4ready': '四項準備',
  content: '1. 電腦、平板電腦或手機\n2. 穩定的網絡\n3. 鏡頭、咪高峰及耳機\n4. 安靜而光線充足的地方',
  download: '下載軟件',
  content2: '學生及導師請於上課前下載視像會議軟件',
  install: '電腦安裝說明：',
  ipad_phone: '平板電腦或手機：',
  android: 'Android：',
  apple: 'iOS：',
  zoomconnect: '如何連接',
  zoomcontent:
    '導師在軟件內建立會議，配對成功後把會議編號及密碼傳給學生。學生選擇加入會議，輸入編號及密碼即可。',
  start: '開始上課',
  startcontent: '請提早5分鐘進入會議，測試鏡頭及聲音。導師可分享畫面或使用白板講解筆記及練習。',

  fourlesson: '4堂',
  tenlesson: '10堂',
  '16lesson': '16堂',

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
