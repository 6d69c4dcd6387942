/** The greeting of a new student in the older sign-up. */
export const StudentWelcomePage = {
  welcome: '歡迎加入 Tevrin！',
  content: '你的帳戶已建立。\n填寫個人資料，便可開始尋找導師。',
  write: '填寫資料',
} as const;
