/** The tutor's history of transactions. A deposit reads `despoit` and then its method. */
export const Transaction = {
  despoit: '增值',
  creditCard: '(信用卡)',
  bankTransfer: '(銀行轉賬)',
  wechatPay: '(WechatPay)',
  aliPay: '(AliPay)',
  payMe: '(PayMe)',
  withdraw: '提款',
  match: '配對平台費',
  systemRefund: '系統退款',
  systemPenalty: '違規扣款',
  match_earn: '配對收入',
  adminFee: '行政費',
  success: '成功',
  pending: '處理中',
  fail: '失敗',
} as const;
