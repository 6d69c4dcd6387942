/**
 * Welcomes a new student and asks for the tutoring district.
 */
export const StudentLocationPage = {
  welcome: '歡迎',
  becomeTevrinStudent: '成為Tevrin學生',
  area: '補習地區',
  selectArea: '請選擇補習地區',
  nextstep: '下一步',
} as const;
