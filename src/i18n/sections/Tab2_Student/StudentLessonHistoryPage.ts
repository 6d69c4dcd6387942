/** The student's requests. */
export const StudentLessonHistoryPage = {
  perhr: '/小時',
  per45: '/45分鐘',
  perpersonperhr: '/每人每小時',
  perpersonper45: '/每人每45分鐘',
} as const;
