/** The choice between the student's and the tutor's side. */
export const StartPage = {
  title1: '遇上',
  title2: '好導師',
  title3: '香港一對一私人補習平台',
  stdtutenter: '我是學生或家長',
  tutorenter: '我是導師',
  leave: '確定要離開 Tevrin 嗎？',
  consent: '繼續操作即表示您同意',
  studentTerms: '學生條款',
  tutorTerms: '導師條款',
  and: '和',
} as const;

/**
 * The words of the login for both sides; only the titles differ between tutor and student.
 * `telemail` covers phone number and e-mail address in one entry, and `error` leaves open whether
 * the name or the password was wrong. As with `RegistrationDetailPage.terms`, the names of the
 * object and of the property make up the translation key, so a new name has to be carried over to
 * the uses of the key.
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

/** The last page of a sign-up by phone. */
export const RegistrationDetailPage = {
  tutorNameErr: '不可包含聯絡方法、科目或分數',
  whatsappPhoneno: '請輸入 WhatsApp 號碼',
  inputPw: '請輸入密碼',
  err1: '密碼最少 8 個字元',
  err2: '須包括英文及數字',
  reinputpw: '請再次輸入密碼',
  notmatch: '兩次輸入的密碼不相同',
  pw: '8 至 20 個字元',
  confirmpw: '再次輸入密碼',
  couponcode_optional: '優惠碼（選填）',
  couponcode_ph: '輸入優惠碼',
  pleaseread: '請細閱',
  terms: '服務條款',
  and: '及',
  privacy: '私隱政策',
  reg: '完成註冊即表示你同意以上內容。',
  emailReged: '電郵地址已被登記，請登入或使用其他電郵地址',
  socialWithoutEmail: '此社交帳戶沒有電郵地址，未能用作註冊。請以電話號碼註冊。',
} as const;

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
