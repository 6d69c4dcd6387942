/** The tutor's chat list. */
export const MyClass = {
  bothnot: '雙方未確認補習',
  ucon: '你已確認，等待學生確認',
  scon: '學生已確認，等待你確認',
  bcon: '配對成功',
  nothing: '暫時未有對話',
  search: '尋找個案',
  assist: '協助配對',
  unseen: '有未讀訊息',
  locked: '等待解鎖',
  voice: '語音訊息',
  pic: '相片',
  int: '國際試',
  unread: '{{value}}則未讀訊息',
  deleted: '已結束的對話',
} as const;
