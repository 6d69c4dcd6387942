/** A page of the web inside the app. */
export const CustomWebPage = {
  noAddress: '系統錯誤，未能找到相關連結!',
} as const;
