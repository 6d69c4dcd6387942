/** The page that asks for the code sent by SMS. */
export const SMSOTPPage = {
  codelengtherr: '認證碼長度不符',
  err: '認證碼錯誤',
  resendsuc: '重發驗證碼成功!',
  resendFail: '重發驗證碼失敗!',
  createAcc: '建立帳戶',
  inputCode: '請輸入你的認證碼',
  sms: '我們會透過簡訊/SMS寄送認證碼到您所輸入的手機號碼。\n請您至認證頁面輸入收到的四位認證碼，即可迅速完成安全性驗證。',
  sms2: '此認證手續是為了防止盜用，讓您能夠安心並安全地使用此服務。',
  resend: '沒有收到認證碼？再發一次',
  nextstep: '下一步',
  findhelp: '聯絡客服',
  resendAfter: '在{{sec}}秒後重發驗證碼',
} as const;
