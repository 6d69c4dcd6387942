/** The page around the student's chat list. */
export const StudentChatRoomHistoryPage = {
  warmtip: '配對成功前請勿交換電話號碼',
} as const;
