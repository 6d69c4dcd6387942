/** The dot on a user's picture. */
export const Avatar = {
  onlineToday: '今日曾上線',
  onlineThisWeek: '近七日曾上線',
} as const;
