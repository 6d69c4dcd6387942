/** One application or invitation of a tutor. */
export const TutorApplicationDetailPage = {
  commentView: '查看我的留言',
  comment: '我的留言',
} as const;
