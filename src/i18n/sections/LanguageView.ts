/**
 * Labels for choosing or typing a language, with its input errors.
 */
export const LanguageView = {
  Language: '語言',
  other: '其他',
  otherLan: '其他語言',
  repeatErr: '已選擇這種語言',
  emptyErr: '請輸入語言名稱',
} as const;
