/** What stands in place of the app after it failed to draw a page. */
export const FaultPage = {
  title: '抱歉，出現了問題',
  text: '這個頁面未能顯示，請重新開啟 Tevrin。',
  restart: '重新開啟',
};
