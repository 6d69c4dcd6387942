/**
 * Texts for sharing a discount code; `rules` carries its own line breaks.
 */
export const TutorReferralPage = {
  details: '使用詳情',
  rules:
    '用法:\n現金券將用作扣減平台費用。\n\n細則:\n1. 每次只能使用一張現金券\n2. 若發現惡意的行為, Tevrin 將有最終決定權 。',
  code: '優惠碼：',
  copy: '複製你的優惠碼',
  copied: '已複製到剪貼簿',
  shareNow: '立即分享',
} as const;
