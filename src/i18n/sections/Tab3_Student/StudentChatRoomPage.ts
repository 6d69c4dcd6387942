/** The student's chatroom, besides the chat itself: rules, notices and questions. */
export const StudentChatRoomPage = {
  phrase0: '配對前不可交換聯絡方法',
  phrase1: '配對成功前，請勿發送',
  phrase1_highlight: '電話號碼、電郵或社交帳號',
  phrase2: '。私下聯絡的補習',
  phrase2_highlight: '不受平台保障',
  fullStop: '。',
  phrase3: '在聊天室確認補習',
  phrase4: '與導師談妥學費及時間後，請按「確認補習」，並經平台繳交學費。',
  phrase4_2: '與導師談妥學費及時間後，請按「確認補習」。配對成功後，平台會提供導師的電話號碼。',
  phrase5: '互相尊重',
  phrase6: '請有禮地回覆導師。如導師不合適，可取消並選擇其他導師。可退回的學費以確認信為準。',
  phrase7: '在平台續課',
  phrase8: '完成一期課程後請在聊天室續課，才可繼續享有退款保障及獎學金。',
  studentrule: '學生聊天室守則',

  matchFlow: '配對流程',
  phrase9: '與導師商議學費及每堂時間',
  phrase10: '雙方在聊天室確認補習',
  phrase11_prefix: '向平台預繳',
  phrase11_bold: '整期學費',
  phrase11_suffix: '即配對成功',
  phrase11_2: '(未上的課堂可以退款)',
  phrase12: '首堂前24小時取得導師電話',
  phrase13: '開始上課',
  phrase14: '與導師商議學費及上課時間',
  phrase15: '雙方在聊天室確認補習',
  phrase16: '向平台預繳首2堂學費，取得導師電話',

  instruction: '此個案由Tevrin客服專員代你與導師聯絡。\n毋須在此對話，如有疑問請聯絡客服。',

  taughtByBanned:
    '此導師因違反平台守則已被封鎖。已約定的課堂仍可照常進行；如有疑慮，請聯絡客服，或在「其他功能」取消補習。',
  Tutorbanned_desp: '此導師因違反平台守則已被封鎖，現時不能回覆。你可以取消補習，再選擇其他導師。',

  opinion: '你的意見',
  likeservice: '你滿意Tevrin的服務嗎？',
  reflect: '願意告訴Tevrin客服我們可以怎樣改善嗎？',
  rate: '為我們評分',
  canrateus: '多謝支持！可以到應用程式商店為Tevrin評分嗎？',
  ratelater: '稍後再說',
  ratenow: '立即評分',
} as const;
