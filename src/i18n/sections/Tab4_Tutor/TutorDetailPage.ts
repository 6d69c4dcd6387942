/**
 * Texts for changing a password and withdrawing the balance.
 */
export const TutorDetailPage = {
  changePassword: '更改密碼',
  change: '更改',
  withdraw: '提取餘額',
  remind: '溫馨提示',
  afterConfirm: '確認提款後，款項將於7個工作天內存入你的戶口。',
} as const;
