/** The page that shows a new case before it is posted. */
export const ConfirmCase = {
  previewrequest: '預覽請求',
  edit: '修改{{name}}',
  noSex: '請選擇學生姓別',
  noArea: '請選擇補習地點',
  noLessons: '請選擇每星期堂數',
  earlierPosted: '你上一次發送的請求已成功發出，內容與這個不同。要再發出一個新請求嗎？',
  postAnother: '再發一個',
} as const;
