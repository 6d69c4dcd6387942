/** The platform's rules for tutors. */
export const TutorPlatformInstruction = {
  platformRules: '導師守則',
  platformRulesDescription: '為保障導師和學生，請在使用平台時遵守以下守則。',
  1: '1',
  2: '2',
  3: '3',
  step1: '配對成功前，不交換聯絡方法',
  step1Description: '請在聊天室內商議課堂。配對成功後，系統會提供對方的電話號碼。',
  step2: '提供真實的個人資料',
  step2Description: '學歷、成績及教學經驗必須屬實。首堂請帶備學生證及成績證明，供學生或家長查閱。',
  step3: '按確認信準時上課',
  step3Description: '確認補習後，請勿失約、遲到、早退或擅自調課。如有需要更改，請先徵得學生同意。',
  violation: '違規處理',
  consequence1: '導師如違反守則，',
  consequence2: '帳戶可能會被封鎖',
  consequence3: '；因導師失責而取消的個案，仍須繳付平台費用。',
  otherContent: '其他內容',
} as const;
