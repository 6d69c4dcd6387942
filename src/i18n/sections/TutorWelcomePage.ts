/**
 * The greeting once an account exists; `content` breaks into two lines.
 */
export const TutorWelcomePage = {
  welcome: '歡迎加入 Tevrin！',
  content: '你的帳戶已建立。\n填寫基本資料，便可開始尋找學生。',
  write: '填寫資料',
} as const;
