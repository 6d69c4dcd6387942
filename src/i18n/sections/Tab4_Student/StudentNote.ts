/**
 * Texts for study resources; a download count goes before `numDownload_suf`.
 */
export const StudentNote = {
  nopic: '未有圖片',
  onlineResource: '網上資源',
  numDownload_suf: '次下載',
  freeDownload: '免費下載',
  cannotfind: '暫時未有這個科目的資源',
  hello: '您好',
  notLoggedIn: '用戶尚未登入',
  skip: '略過',
} as const;
