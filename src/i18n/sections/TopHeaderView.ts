/**
 * The header of pages. The text for sharing a tutor is put together from: nickname or `guest`, `invite`, university or
 * `uni`, major, name, `discount` or `tutorial`, and the link. That for sharing a case from: nickname or `guest`,
 * `invite2`, area, level, subjects, fee, `content`, and the link.
 */
export const TopHeaderView = {
  contact: '聯絡客服',
  share: '分享',
  studentShareEarnDiscount: '分享賺優惠',
  tutorshare: '分享導師',
  studentShare: '分享給朋友',
  guest: '你的朋友',
  invite: '向你推薦導師：',
  uni: '大學',
  discount: '，以優惠碼{{code}}註冊可享優惠，立即查看：',
  tutorial: '，立即查看導師資料：',
  invite2: '邀請你申請補習個案：',
  content: '，以優惠碼{{CODE}}註冊可享優惠，立即查看：',
  contentWithoutCode: '，立即查看：',
} as const;
