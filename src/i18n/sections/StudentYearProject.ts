/** The sign-up step that asks for a student's grades. */
export const StudentYearProject = {
  welcome: '歡迎!',
  becomeTevrinstudent: '成為Tevrin學生',
  year: '現時就讀年級(多選)',
  secondary: '中學',
  pri: '小學',
  nextstep: '下一步',
  selectGrade: '請選擇就讀年級',
} as const;
