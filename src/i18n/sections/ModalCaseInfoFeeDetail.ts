/** What the platform charges a tutor for one case. */
export const ModalCaseInfoFeeDetail = {
  feeplatform: '平台費用',
  feeplatformwill: '平台費用將於',
  complete: '首堂補習完成後',
  type: '收費',
  reduct: '扣除。',
  needFee: '各級別的平台費用',
  onetoone: '一對一補習',
} as const;
