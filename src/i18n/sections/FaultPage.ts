/** Shown instead of a page that couldn't be drawn. */
export const FaultPage = {
  title: '抱歉，出現了問題',
  text: '這個頁面未能顯示，請重新開啟 Tevrin。',
  restart: '重新開啟',
};
