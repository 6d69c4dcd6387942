export const ShortTerm = {
  /** What a student is promised with a short-term course. */
  StudentAdv: {
    changeAnyTimeTitle: '隨時更換',
    changeAnyTimeMsg: '不合適可轉導師',
    refundAnyTimeTitle: '隨時退款',
    refundAnyTimeMsg: '未上課堂可退款',
    refundOnTimeTitle: '準時到帳',
    refundOnTimeMsg: '退款按時發還',
  },
} as const;
