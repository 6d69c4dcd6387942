/** The subjects, areas and grades in a student's settings. */
export const StudentPositionView = {
  subject: '補習科目',
  select: '請選擇您有興趣補習科目',
  area: '補習地區',
  selectarea: '請選擇您的可補習地區',
  studentGrade: '學生年級',
  selectGrade: '請選擇學生年級',
  save: '儲存',
} as const;
