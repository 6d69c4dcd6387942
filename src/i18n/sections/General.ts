/** Words used on every screen. */
export const General = {
  agree: '同意',
  confirm: '確認',
  cancel: '取消',
  close: '關閉',
  error: '錯誤',
  reconnect: '重新連接',
  cantconnectserver: '未能連接伺服器',
  quit: '退出',
  wrongVer: '版本錯誤',
  maintaining: '伺服器維護中',
  maintain: '現時伺服器維護中，請稍後再來',
  gotostore: '您的版本並非最新版本，請到',
  updateVer: '上更新至最新版本',
  update: '更新',
  sysMsg: '系統消息',
} as const;
