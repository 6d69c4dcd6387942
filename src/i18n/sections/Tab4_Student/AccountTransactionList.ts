/** The student's history of transactions. A method is followed by `dp` or `py`. */
export const AccountTransactionList = {
  creditcard: '信用卡',
  bank: '銀行轉賬',
  alipay: '支付寶',
  wechat: '微信',
  payme: 'PayMe',
  system: '系統',
  wallet: 'Tevrin錢包',
  dp: '增值',
  py: '付款',
  wd: '提款',
  cr: '課程申請',
  rf: '退款',
  sp: '違規扣款',
  suc: '成功',
  checking: '核對中',
  fail: '失敗',
} as const;
