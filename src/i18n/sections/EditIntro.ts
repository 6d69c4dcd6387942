/**
 * Warns against contact details and asks for at least 30 characters.
 */
export const EditIntro = {
  remind: '請勿填寫電話、電郵等聯絡方法',
  nolower30: '內容不可少於30字',
} as const;
