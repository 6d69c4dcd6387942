/** The UI kit's own words. */
export const Kit = {
  days: '日',
  hours: '小時',
  minutes: '分',
  seconds: '秒',
  stars: '{{count}}星',
  pageOf: '第{{page}}頁，共{{count}}頁',
  remove: '移除{{name}}',
  loading: '載入中',
  loadFailed: '未能載入',
  refreshFailed: '未能更新',
  moreFailed: '未能載入更多',
  retry: '重試',
  empty: '暫時沒有記錄',
  working: '處理中',
  paymentUnknown: '連線中斷，未能確認交易結果。請先查看交易記錄，以免重複交易。',
  allSubjects: '所有科目',
} as const;
