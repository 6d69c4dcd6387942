import { isPledgedElsewhere, isUsableCoupon } from '@/marketplace/money/coupons';
import type { Coupon, CouponDetail, CouponListItem } from '@/net/records';

/** A chatroom. */
export interface CouponCase {
  CID?: number;
  TID?: number;
  CaseType?: number;
  Level?: string | null;
}

/** A coupon that is limited to a kind of case or to levels serves only those, and never an ordinary case. */
export const fitsCase = (coupon: Coupon, { CaseType, Level, ...room }: CouponCase): boolean =>
  isUsableCoupon(coupon) &&
  !isPledgedElsewhere(coupon, room) &&
  (coupon.CaseType == null || (coupon.CaseType !== 0 && coupon.CaseType === CaseType)) &&
  (coupon.StudentLevel == null || coupon.StudentLevel.some((level) => level === Level));

export type CashCoupon = CouponListItem & CouponDetail;

/** A gift or a percentage can't be set against the platform's fee. */
export const takesMoneyOff = (coupon: CouponListItem): coupon is CashCoupon => (coupon.Price ?? 0) > 0;
