/** What the pages about money have in common. */
export const Wallet = {
  unknownOutcome: '未能確認結果',
  unknownOutcomeAdvice: '連線中斷，暫時未知這項交易是否成功。請先查看交易紀錄，以免重複提交。',
  seeHistory: '查看交易紀錄',
  /** The kinds of case to which a coupon can be restricted. */
  couponFor: { premium: '精選導師', quickMatch: '快速配對', course: '直播課程', ordinary: '普通個案' },
} as const;
