/** The tabs of the student's questions and answers. */
export const StudentQA = {
  normal: '一般問題',
  account: '帳戶問題',
} as const;
