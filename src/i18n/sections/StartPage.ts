/**
 * Texts for choosing a role and logging in. `consent` ends without an object, so the terms' names
 * must follow it.
 */
export const StartPage = {
  title1: '遇上',
  title2: '好導師',
  title3: '香港一對一私人補習平台',
  stdtutenter: '我是學生或家長',
  tutorenter: '我是導師',
  byPassword: '密碼登入',
  leave: '確定要離開 Tevrin 嗎？',
  consent: '繼續操作即表示您同意',
  studentTerms: '學生條款',
  tutorTerms: '導師條款',
  and: '和',
} as const;
