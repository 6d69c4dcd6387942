/** The tutor's coupons that fit a case. */
export const ModalCoupon = {
  couponInfo: '優惠券資料',
  name: '名稱：',
  des: '描述：',
  exchange: '領取日期：',
  expired: '失效日期：',
  use: '使用',
  plscoupon: '請選擇現金券',
  discountIntro: '優惠簡介',
  nodiscount: '目前還未有現金券',
} as const;
