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
} as const;
