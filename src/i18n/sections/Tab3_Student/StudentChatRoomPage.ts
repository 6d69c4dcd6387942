/** What surrounds the student's chatroom: rules, notices and questions. */
export const StudentChatRoomPage = {
  phrase0: '配對前不可交換聯絡方法',
  phrase1: '配對成功前，請勿發送',
  phrase1_highlight: '電話號碼、電郵或社交帳號',
  phrase2: '。私下聯絡的補習',
  phrase2_highlight: '不受平台保障',
  fullStop: '。',
  phrase3: '在聊天室確認補習',
  phrase4: '與導師談妥學費及時間後，請按「確認補習」。配對成功後，平台會提供導師的電話號碼。',
  phrase5: '互相尊重',
  phrase6: '請有禮地回覆導師。如導師不合適，可隨時取消並選擇其他導師。',
} as const;
