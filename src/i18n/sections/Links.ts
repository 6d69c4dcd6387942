/** Why the app can't open a link's page now. */
export const Links = {
  afterSignUp: '完成註冊後會開啟此連結',
  forTutors: '請以導師身份登入以查看此連結',
  forStudents: '請以學生身份登入以查看此連結',
} as const;
