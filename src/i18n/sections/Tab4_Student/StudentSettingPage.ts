/**
 * Labels for the settings, grouped under the headings 關於 and 帳戶.
 */
export const StudentSettingPage = {
  title: '設定',
  about: '關於',
  aboutus: '關於我們',
  commonissue: '常見問題',
  account: '帳戶',
  changepw: '更改密碼',
  seek: '聯絡客服',
  backtomain: '返回開始頁',
} as const;
