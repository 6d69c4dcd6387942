/**
 * Asks for subjects: several may be chosen, but at least one.
 */
export const StudentPreferedSubjectPage = {
  fill: '填寫補習科目',
  multi: '你有興趣補習的科目(可多選)',
  atleastone: '請選擇最少一個科目',
  nextstep: '下一步',
} as const;
