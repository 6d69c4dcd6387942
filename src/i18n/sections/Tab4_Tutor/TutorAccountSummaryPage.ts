/**
 * Labels for what, whom and where a tutor teaches, and the prompt to register or log in.
 */
export const TutorAccountSummaryPage = {
  quick: '快速',
  normal: '一般',
  slow: '較慢',
  teachSubject: '教授科目',
  teachLevel: '教授級別',
  teachArea: '補習地區',
  selectTeachArea: '請選擇補習地區',
  engname: '英文姓名',
  userNotloggin: '用戶未登入',
  pleaseLogin: '請先登入以使用此功能',
  apply: '立即註冊',
  login: '立即登入',
} as const;
