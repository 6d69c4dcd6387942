/** The true-or-false quiz on course rules that a tutor passes before the first course chat. */
export const ModalChatroomRuleQuizTutor = {
  title: '課程小測驗',
  column_correct: '正確',
  column_wrong: '錯誤',
  question1: '導師學生不可交換聯絡',
  question2: '學生可上一堂交一堂學費',
  question3: '只要約好時間，即使學生未交學費，也可以應約上課',
  question4: '導師可以向學生建議由「私補課程」轉為「一般補習」',
  question5: '必須在平台內與學生續課',
  enter_chatroom: '進入聊天室',
} as const;
