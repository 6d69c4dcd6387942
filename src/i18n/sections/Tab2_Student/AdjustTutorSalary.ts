/** The fee offered to an invited tutor. */
export const AdjustTutorSalary = {
  wouldyou: '你想向',
  adjustprice: '提出多少學費？',
  feeperhr: '每小時學費',
} as const;
