/** The advantages of renewing a course. */
export const ModalChatroomRenewal = {
  detailTitle: '平台續課',
  applyTitle: '享受續課的高質服務',
  sameTutor: '與同一位導師繼續上課，進度不中斷',
  scholarship: '每次續課均可獲得獎學金回贈',
  refund: '學費由平台保管，未上課堂可退款',
} as const;
