/** The feedback form. */
export const Feedback = {
  limit: '請描述你的意見或遇到的問題（最少10字）',
  uploadImg: '上傳圖片',
  contactMethod: '聯絡方法',
  leaveWhatsapp: '請留下你的WhatsApp 電話號碼',
  missingInfo: '請填寫意見及聯絡方法',
  wordLengthIssue: '意見內容最少需要10個字',
  contactIssue: '請輸入有效的電話號碼',
  failUploadImage: '未能上傳圖片，請再試一次',
  submitFeedbackSucc: '已收到你的意見，我們會盡快跟進。謝謝！',
  submitFeedbackFail: '未能提交意見，請稍後再試',
} as const;
