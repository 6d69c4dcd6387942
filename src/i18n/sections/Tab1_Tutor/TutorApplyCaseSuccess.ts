/** Shown after an application was sent. */
export const TutorApplyCaseSuccess = {
  lookup: '瀏覽其他個案',
  title: '成功發送請求',
  wait: '請稍候片刻等候學生回覆',
  profileTitle: '完整檔案',
  profileTip: '根據正式統計，超過90%的學生都會選擇資料齊全的導師。',
  privilegeTitle: '解鎖特權',
  privilegeTip: '綁定信用卡或存入按金後，導師即可享有優先配對特權。',
  confirmTitle: '確認補習',
  confirmTip: '談好補習細節後，記得確認補習，以免聊天室提早關閉。',
  phrase0: '請開啟推送通知，以免錯過學生的回覆。',
  phrase1: '學生回覆後，我們會即時通知你。',
  backToRecomendation: '返回推薦個案',
} as const;
