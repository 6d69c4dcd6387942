/**
 * Labels, prompts and the error message for tutor and student login.
 */
export const Login = {
  tutorLogin: '導師登入',
  studentLogin: '學生登入',
  telemail: '電話號碼或電郵地址',
  pw: '密碼',
  inputtelemail: '請輸入電話號碼或電郵地址',
  inputpw: '請輸入密碼',
  error: '登入名稱或密碼不正確',
  forgetpw: '忘記密碼？',
  login2: '登入',
  skip: '略過',
} as const;
