/**
 * Coupon texts; the hint for an empty list points to `conversion`, quoting its label.
 */
export const StudentCouponPage = {
  myCoupon: '我的優惠券',
  list: '優惠券',
  conversion: '兌換',
  none: '暫時沒有優惠券',
  noneHint: '如有優惠碼，可在「兌換」輸入',
} as const;
