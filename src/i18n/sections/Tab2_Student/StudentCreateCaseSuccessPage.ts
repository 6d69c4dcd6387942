/** Shown after a case was posted. */
export const StudentCreateCaseSuccessPage = {
  title: '成功發送請求',
  subtitle: '請稍候片刻等候導師回覆',
  choose: '選擇導師',
  chooseLines: '搜尋特定導師，\n或是考慮自薦導師。',
  talk: '展開對話',
  talkLines: '雙方配合並了解，\n隨意發問。',
  staff: '與專員溝通',
  staffLines: '由配對專員為您加快配對導師速度',
  confirm: '確認補習',
  confirmLines: '商討補習細節，\n繳交學費。',
  startcon: '開始對話',
  look: '查看請求',
  keepsearching: '繼續搜尋導師',
} as const;
