/** Entering a card, to bind it or to pay with it. */
export const CreditCardPage = {
  creditCard: '信用卡',
  topUpAmount: '付款金額',
  acceptCard: '接受的信用卡',
  number: '信用卡號碼',
  expiry: '有效期 (月/年)',
  cvc: '安全碼',
  incomplete: '請輸入所有資料',
  save: '儲存',
  deposit: '確認付款',
  whyBindCard: '綁定信用卡的好處',
  guarantee: {
    chargeSecurity: '安全付款保證',
    encry: '你的信用卡資料會加密傳送至付款服務供應商處理，Tevrin 不會保存完整的卡號及安全碼。',
  },
} as const;
