/** The page for editing a text. */
export const UpdateTextView = {
  clickToAdd: '按此輸入',
  remind: '請勿填寫電話、電郵等聯絡方法',
  numErr: '內容不可包含電話、電郵等聯絡方法',
  nolower30: '內容不可少於30字',
  preset: '設為預設',
  presetd: '已設為預設',
  useTemp: '使用範本',
} as const;
