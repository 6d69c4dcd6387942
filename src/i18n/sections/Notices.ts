/** Greetings, posters and questions that appear by themselves. */
export const Notices = {
  loginMessage: '登入訊息',
  poster: '推廣',
  later: '稍後再說',
  referral: '推薦朋友，賺取優惠券',
  enablePush: { title: '打開通知', reason: '不要錯過聊天室的訊息。', enable: '請通知我', notNow: '暫時不用' },
  banner: '推廣{{place}}',
} as const;
