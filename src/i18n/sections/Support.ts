/** The titles of the support team's chats, and the first message of one about a payment. */
export const Support = {
  guestTitle: '客服',
  studentTitle: 'Tevrin 配對專員客服',
  paymentQuestion: 'Halo,Tevrin客服!我想查詢付款問題嫁',
} as const;
