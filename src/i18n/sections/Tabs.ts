/** Labels of tabs. The other tabs take theirs from the sections of their pages. */
export const Tabs = {
  liveCourses: '直播班',
  ownCases: '我的個案',
  rewards: '獎賞',
} as const;
