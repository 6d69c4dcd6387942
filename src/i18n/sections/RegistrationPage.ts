/** Signing up with a phone number. */
export const RegistrationPage = {
  findhelp: '聯絡客服',
  inputnum: '請輸入電話號碼',
  lengthnotmatch: '電話號碼須為8位數字',
  maxlimiterr: '驗證失敗次數過多，請稍後再試',
  onehandset: '一部手機只可註冊一個帳戶',
  syserr: '系統錯誤，請稍後再試',
} as const;
