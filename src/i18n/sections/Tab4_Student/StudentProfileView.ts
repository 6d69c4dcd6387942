/** The student's profile editor. */
export const StudentProfileView = {
  changeIcon: '更改頭像',
  nickname: '暱稱',
  clicktoinputnickname: '請輸入暱稱',
  id: '身份',
  selectId: '請選擇身份',
  examType: '學制',
  examTypeNormal: '本地',
  examTypeInternational: '國際',
  selectGrade: '請選擇年級',
  inputemail: '請輸入電郵地址',
  emailApproved: '已驗證',
  resendEmail: '重發電郵',
  emailSent: '驗證電郵已發送至',
  location: '地區',
  tutorialMethod: '補習方式',
  selectTutorialMethod: '請選擇補習方式',
} as const;
