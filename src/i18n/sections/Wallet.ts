/** Texts that several pages about money share. */
export const Wallet = {
  /** The kinds of case to which a coupon can be restricted. */
  couponFor: { premium: '精選導師', quickMatch: '快速配對', course: '直播課程', ordinary: '普通個案' },
} as const;
