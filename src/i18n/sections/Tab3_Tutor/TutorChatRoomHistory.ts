/** The tutor's chat tab. */
export const TutorChatRoomHistory = {
  chat: '對話',
  warmreminder: '配對成功前請勿與學生交換電話號碼，否則帳戶會被封鎖。',
} as const;
