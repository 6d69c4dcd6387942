/** One application or invitation of a tutor. */
export const TutorApplicationDetailPage = {
  commentView: '查看我的留言',
  comment: '我的留言',
  notprovide: '沒有提供',
  price: '學費不合',
  place: '地點不合',
  time: '時間不合',
  request: '未能配合要求',
  other: '其他',
  commonissue: '常見問題',
} as const;
