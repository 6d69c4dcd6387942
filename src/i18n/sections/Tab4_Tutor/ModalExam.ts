/**
 * Texts for choosing exam results; `remove` needs the subject's name as `subject`.
 */
export const ModalExam = {
  localAndInternational: '本地/國際試',
  plsselectmark: '請選擇成績',
  remove: '刪除{{subject}}',
  secID: '中學證明',
  uniID: '大學證明',
} as const;
