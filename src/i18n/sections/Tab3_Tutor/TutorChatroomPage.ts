/** What surrounds the tutor's chatroom: rules, notices and questions. */
export const TutorChatroomPage = {
  phraseone: '配對前不可交換聯絡方法',
  phrasetwo: '配對成功前，請勿發送',
  phrasetwo_highlight: '電話號碼、電郵或社交帳號',
  phrasethree: '。一經發現，帳戶會被',
  phrasethree_highlight: '即時封鎖',
  phrasefour: '。',
  phrasefive: '在聊天室確認補習',
  phraseseven: '與學生談妥學費及時間後，請按',
  phraseeight: '「確認補習」',
  phrasenine: '。配對成功後，平台會提供雙方的電話號碼。',
  phrase13: '盡快及有禮地回覆',
  phrase14: '學生會同時與幾位導師對話，越快回覆，越容易配對成功。',
} as const;
