/** What the platform charges a tutor for one case. */
export const ModalCaseInfoFeeDetail = {
  feeplatform: '平台費用',
  feeplatformwill: '平台費用將於',
  complete: '首堂補習完成後',
  type: '收費',
  reduct: '扣除。',
  needFee: '各級別的平台費用',
  onetoone: '一對一補習',
  oldFees: '(6月23日或之前的舊收費)',
  twoLessons:
    '學生會預付2堂學費予平台，平台會以這2堂學費作為平台費。如首2堂遇到任何問題，請在盡快通知平台客服跟進。',
} as const;
