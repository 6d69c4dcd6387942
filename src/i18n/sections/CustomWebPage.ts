/** The page that shows a web page inside the app. */
export const CustomWebPage = {
  noAddress: '系統錯誤，未能找到相關連結!',
} as const;
