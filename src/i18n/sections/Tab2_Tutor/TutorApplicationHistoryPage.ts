/** The tutor's lesson tab, and the offer to bind a card. */
export const TutorApplicationHistoryPage = {
  myapplication: '我的申請',
  phrase6: '綁定信用卡，更快配對學生',
  bindcard: '綁定信用卡',
  addCreditCard: '新增信用卡',
  topup: '增值',
  bindcardSpecialPower: '綁卡特權',
  bindcardbetter0: '綁定信用卡或存入按金\n配對成功率',
  bindcardbetter1: '提升80%',
  noMoreRecourd: '沒有更多記錄',
} as const;
