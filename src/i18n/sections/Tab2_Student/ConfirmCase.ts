/** The look at a new case before it is posted. */
export const ConfirmCase = {
  previewrequest: '預覽請求',
  edit: '修改{{name}}',
  noSex: '請選擇學生姓別',
  noArea: '請選擇補習地點',
  noLessons: '請選擇每星期堂數',
} as const;
