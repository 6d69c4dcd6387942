/** Names of what shows only a picture, for screen readers, and the note on a map that could not be loaded. */
export const MediaWidgets = {
  play: '播放',
  pause: '暫停',
  stop: '停止',
  resume: '繼續錄音',
  position: '播放位置',
  picture: '圖片',
  map: '地圖',
  noMap: '未能載入地圖，請檢查網絡連線',
} as const;
