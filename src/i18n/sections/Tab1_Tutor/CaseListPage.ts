/** The tutor's list of open cases, and the older fixed fees. */
export const CaseListPage = {
  adult: '大專以上及成人：',
  intl: '國際試：',
  other: '其他補習項目(包括語言、樂器等)：',
  group: '小組補習',
  groupkin: '幼稚園：',
  groupp: '小學：',
  groupf: '中學：',
  groupadult: '大專以上、成人及國際試：',
} as const;
