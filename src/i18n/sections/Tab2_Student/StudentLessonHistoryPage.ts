/** The student's requests. */
export const StudentLessonHistoryPage = {
  myTuition: '我的個案',
  remain: '尚餘',
  day: '日',
  match: '配對中',
  intl: '國際試',
  course: '課程',
  noapply: '你暫時未有等候配對的補習請求',
  applynow: '立即找導師',
  unseen: '有新申請',
} as const;
