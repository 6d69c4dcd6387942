/** The student's favourite tutors. */
export const StudentFavouriteTutor = {
  favourite: '我的收藏導師',
  management: '管理',
  nofavourite: '你還未收藏任何導師',
  searchtutor: '搜尋導師',
  remove: '移除收藏',
  selectsub: '請選擇科目',
  usernotlogin: '用戶未登入',
  pleaselogin: '請先登入以訪問此頁面',
  register: '立即註冊',
  loginnow: '立即登入',
} as const;
