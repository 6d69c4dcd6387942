/** The tutor's chat list. */
export const MyClass = {
  voice: '語音訊息',
  pic: '相片',
  int: '國際試',
  unread: '{{value}}則未讀訊息',
  deleted: '已結束的對話',
} as const;
