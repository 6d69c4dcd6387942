/** A tutor's withdrawal. The amount follows `confimrTake`. */
export const AccountWithdrawalPage = {
  noBalance: '暫時沒有可提取的餘額',
  withdrawMethod: '提款方式',
  transferbank: '收款銀行',
  inputTransferBank: '請輸入銀行名稱',
  accountNumber: '戶口號碼',
  inputAccountNumber: '請輸入戶口號碼',
  accountName: '戶口持有人',
  inputAccountName: '請輸入持有人姓名',
  withdrawAmount: '提款金額',
  inputAllTheInfo: '請填妥所有資料及提款金額',
  confimrTake: '確認提取',
  widthDrawSucess: '已收到你的提款申請，款項將於7個工作天內存入你的戶口。',
  withDrawFail: '提款申請未能提交，請稍後再試或聯絡客服。',
} as const;
