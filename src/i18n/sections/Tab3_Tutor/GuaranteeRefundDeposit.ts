/** The platform's guarantee on deposits. */
export const GuaranteeRefundDeposit = {
  refund: '按金退款保證',
  phrase: '按金只用作保證成功配對後的平台費。未有用於進行中個案的按金，你可隨時在錢包申請全數提取。',
} as const;
