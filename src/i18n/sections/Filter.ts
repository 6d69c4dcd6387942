export const Filter = {
  /** Heads the list of chosen images. */
  search: '已選圖片',
  selectskl: '選擇院校',
} as const;
