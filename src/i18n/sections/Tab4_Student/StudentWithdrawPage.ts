/** A student's withdrawal. The amount follows `confirmWithdraw`. */
export const StudentWithdrawPage = {
  noremain: '暫時沒有可提取的餘額',
  method: '提款方式',
  banktransfer: '收款銀行',
  inputBankAcc: '請輸入銀行名稱',
  accNum: '戶口號碼',
  inputaccNum: '請輸入戶口號碼',
  accName: '戶口持有人',
  withdrawAmount: '提款金額',
  pleaseinputallinfo: '請填妥所有資料及提款金額',
  confirmWithdraw: '確認提取',
  accpetedWithdraw: '已收到你的提款申請，你可在交易記錄查看進度。',
  withdrawfail: '提款申請未能提交，請稍後再試或聯絡客服。',
} as const;
