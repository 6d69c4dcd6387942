/**
 * Actions and states of recording, playing and uploading a voice message.
 */
export const ModalAudioRecorder = {
  upload: '上傳',
  delete: '刪除',
  record: '錄音',
  recording: '錄音中',
  recorded: '已錄音',
  playing: '播放中',
} as const;
