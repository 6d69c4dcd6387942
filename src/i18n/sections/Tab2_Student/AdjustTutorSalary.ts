/** The fee offered to an invited tutor. */
export const AdjustTutorSalary = {
  wouldyou: '你想為',
  adjustprice: '調整學費嗎？',
  feeperhr: '每小時學費',
} as const;
