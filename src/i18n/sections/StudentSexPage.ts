/** The profile of a new student. */
export const StudentSexPage = {
  fillPersonal: '填寫個人資料',
  studentsex: '學生性別',
  selectsex: '請選擇性別',
  nickname: '暱稱',
  placeholder: '*導師會看到暱稱，請勿包含聯絡方法、科目或分數',
  inputnick: '請輸入暱稱',
  yourid: '你的身份',
  selectID: '請選擇身份',
  examType: '課程類別',
  examTypeNormal: '本地課程',
  examTypeInternational: '國際課程',
  selectyear: '請選擇學生級別',
  location: '補習地區',
  selectLocation: '請選擇補習地區',
  selectMode1: '請選擇補習方式',
  nextstep: '下一步',
} as const;
