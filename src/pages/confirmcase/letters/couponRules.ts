import { isUsableCoupon } from '@/marketplace/money/coupons';
import type { Coupon, CouponDetail, CouponListItem } from '@/net/records';

/** The case for which the coupon is to be used. */
export interface CouponCase {
  CaseType?: number;
  Level?: string | null;
}

/** A coupon for one kind of case or for some levels fits only those. It never fits an ordinary case. */
export const fitsCase = (coupon: Coupon, { CaseType, Level }: CouponCase): boolean =>
  isUsableCoupon(coupon) &&
  (coupon.CaseType == null || (coupon.CaseType !== 0 && coupon.CaseType === CaseType)) &&
  (coupon.StudentLevel == null || coupon.StudentLevel.some((level) => level === Level));

export type CashCoupon = CouponListItem & CouponDetail;

/** Only a coupon with an amount lowers the platform's fee; a gift or a percentage doesn't. */
export const takesMoneyOff = (coupon: CouponListItem): coupon is CashCoupon => (coupon.Price ?? 0) > 0;
