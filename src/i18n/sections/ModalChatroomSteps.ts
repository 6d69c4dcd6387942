/** The chatroom's side panel, and the floating button to the frequent questions. */
export const ModalChatroomSteps = {
  case: '個案',
  handle: '個\n案',
  panel: '個案摘要及守則',
  rules: '{{value}}守則',
  showDetail: '輕觸顯示詳細資料',
  faq: '常見問題',
} as const;
