/** The tab bars' own labels; the others stand with their pages. */
export const Tabs = {
  liveCourses: '直播班',
  ownCases: '我的個案',
  rewards: '獎賞',
} as const;
