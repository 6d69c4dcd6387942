/** A sign-up's e-mail address. */
export const RegistrationEmailPage = {
  createAcc: '建立帳戶',
  verifyemail: '驗證電郵地址',
  email: 'name@example.com',
  inputEmail: '請輸入電郵地址',
  emailincorrect: '電郵地址不正確',
  verify: '驗證',
  nextstep: '下一步',
  sent: '驗證電郵已發送至',
  emailreged: '電郵地址已被登記，請使用其他電郵地址',
} as const;
