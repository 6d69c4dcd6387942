/** Topping up a wallet, and the amounts of a payment with a receipt. */
export const TutorAccountDeposit = {
  topupvalue: '增值金額',
  topupvalue_student: '付款金額',
  adminFee: '手續費',
  totalValue: '總金額',
  uploadRecepit: '上傳收據',
  fps: '轉數快',
  wechat: '微信支付',
  aliPay: '支付寶',
  add: '增值',
} as const;
