/** The app's entries in the phone's own search. */
export const PhoneSearch = {
  appTitle: 'Tevrin: 搵補習老師必備App',
  appContent: '小學上門補習、初中、高中、HKDSE或國際學校一對一私人補習服務',
  appKeyword: '導師',
  notesTitle: '大量高質DSE筆記',
  notesContent: '英文、通識奪星筆記全公開',
} as const;
