/**
 * Instrument groups, and errors for repeats or more than `maxSize` choices.
 */
export const MusicView = {
  west: '西方樂器',
  east: '中國樂器',
  other: '其他',
  maxSizeErr: '最多可選擇{{maxSize}}項',
  repeatErr: '已選擇這種樂器',
} as const;
