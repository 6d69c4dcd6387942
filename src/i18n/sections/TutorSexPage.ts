/** Gender, nickname and WhatsApp number of a new tutor. */
export const TutorSexPage = {
  fill: '填寫基本資料',
  gender: '性別',
  f: '女性',
  m: '男性',
  selectgender: '請選擇性別',
  urnickname: '你的暱稱',
  fillnickname: '例如：Miss Wong',
  inputnickname: '請輸入暱稱',
  nicknamecontent: '公開顯示。請勿包含聯絡方法、科目或分數。',
  nextstep: '下一步',
  whatsappNumberTitle: 'WhatsApp 號碼',
  whatsappNumber: '例如：85291234567',
} as const;
