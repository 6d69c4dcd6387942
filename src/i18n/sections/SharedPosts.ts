/** The notes that students share. */
export const SharedPosts = {
  newest: '最新',
  own: '我的筆記',
  add: '新增筆記',
  open: '查看筆記',
  like: '讚好',
  edit: '編輯',
  noIntro: '未有提供',
  editIntro: '編輯個人簡介',
} as const;
