/** Similar tutors, shown after a request was sent. */
export const RecommendTutorPage = {
  launchSuccess: '成功發送請求',
  youMayInterested: '你可能對這些導師也感興趣',
  checkAll: '查看全部',
  startCon: '開始對話',
  look: '查看我的個案',
} as const;
