/** The tutor's account tab, and the details of a coupon on either side. */
export const TutorAccountSummaryPage = {
  'Q&A': '常見問題',
  confirmLogout: '確定要登出嗎',
  offerDetail: '查看優惠詳情',
  copuonDetail: '優惠券詳情',
  heading: '名稱：',
  description: '內容：',
  specific_case_type: '適用於：',
  specific_student_level: '適用年級：',
  redeemDate: '領取日期：',
  expireDate: '有效期至：',
} as const;
