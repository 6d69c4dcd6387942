export const StudentCommentPage = {
  overall: '整體表現',
  responsiblity: '責任感',
  patient: '耐性',
  punt: '守時',
} as const;
