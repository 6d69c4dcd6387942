/**
 * The multiple-choice quiz on the course terms. The numbers of the wrong answers stand between `failed_question_pre`
 * and `failed_question_suf`.
 */
export const ModalChatroomRuleQuiz = {
  title: '問題',
  failed_question: '錯誤題目',
  failed_question_pre: '第',
  failed_question_suf: '條',
  next: '下一題',
} as const;
