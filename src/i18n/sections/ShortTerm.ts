export const ShortTerm = {
  /** The advantages of a short-term course for students. */
  StudentAdv: {
    changeAnyTimeTitle: '隨時更換',
    changeAnyTimeMsg: '不合適可轉導師',
    refundAnyTimeTitle: '退款保障',
    refundAnyTimeMsg: '限期內取消可退款',
    refundOnTimeTitle: '準時退款',
    refundOnTimeMsg: '退款存入你的錢包',
  },
} as const;
