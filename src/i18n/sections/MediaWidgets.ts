/** Names of what shows only a picture, for screen readers. */
export const MediaWidgets = {
  play: '播放',
  pause: '暫停',
  stop: '停止',
  resume: '繼續錄音',
  position: '播放位置',
  picture: '圖片',
  map: '地圖',
} as const;
