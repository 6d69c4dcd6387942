/** What the accounts of both sides say alike. */
export const Account = {
  onlineToday: '今日曾上線',
  onlineThisWeek: '近七日曾上線',
} as const;
