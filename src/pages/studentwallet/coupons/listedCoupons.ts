import { isListedCoupon, isSpentCoupon } from '@/marketplace/money/coupons';
import { loadCoupons } from '@/marketplace/money/loading';
import type { Coupon, CouponListItem } from '@/net/records';
import { mapResult } from '@/net/results';
import { serverTime } from '@/platform/clock';
import { CouponKind } from './couponKinds';

const isSpentInTime = (coupon: Coupon): boolean =>
  isSpentCoupon(coupon) && (coupon.ExpiredTime ?? 0) > serverTime();

/**
 * True for a gift that was handed out for a booking on a page of its own. Nobody tells the app whether the booking was
 * made, so the page can be opened again until the gift expires.
 */
export const isOpenBooking = (coupon: CouponListItem): boolean =>
  coupon.Type === CouponKind.reservedGift && Boolean(coupon.URL) && isSpentInTime(coupon);

/** The coupons of the coupon page. */
export const loadListedCoupons = async () =>
  mapResult(
    await loadCoupons((coupon, held) => isListedCoupon(coupon, held) || isSpentInTime(coupon)),
    (coupons) => coupons.filter((coupon) => isListedCoupon(coupon, coupons) || isOpenBooking(coupon)),
  );
