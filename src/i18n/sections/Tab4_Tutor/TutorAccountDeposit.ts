/** Topping up a wallet, and the amounts of a payment with a receipt. */
export const TutorAccountDeposit = {
  topUp: '增值',
  bank: '銀行轉賬',
  depositReminder0: '增值的款項會存入你的錢包作按金，',
  depositReminder1: '成功配對後才會扣除平台費',
  depositReminder2: '。如有之前未能扣除的平台費，會先從中扣除。',
  refundAnyTime: '餘額可隨時提取',
  refundDetails:
    '除進行中個案的按金及未繳的平台費外，餘額可在「帳戶」>「提取餘額」申請提取，7個工作天內入帳。',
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
