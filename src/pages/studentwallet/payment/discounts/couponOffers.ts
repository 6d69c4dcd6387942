import { t } from '@/i18n/Translations';
import { toCents } from '@/marketplace/money/balance';
import { CouponCaseType, isPledgedElsewhere, isUsableCoupon } from '@/marketplace/money/coupons';
import type { Coupon, CouponDefinition } from '@/net/records';
import { couponValueText } from '../../coupons/couponTexts';
import { type Discount, NO_DISCOUNT } from '../amounts';

/** A coupon as one payment offers it. */
export interface CouponOffer {
  valueText: string;
  discount: Discount;
}

/** A coupon without a kind of case is for any case, but not for a course. */
export const fitsPayment = (
  coupon: Coupon,
  paidFor: { CaseType: number; Level?: string | null },
): boolean => {
  const kind = coupon.CaseType ?? undefined;
  const fitsKind =
    kind === undefined
      ? paidFor.CaseType !== CouponCaseType.course
      : kind === CouponCaseType.any || kind === paidFor.CaseType;
  return isUsableCoupon(coupon) && fitsKind && (coupon.StudentLevel?.includes(paidFor.Level ?? '') ?? true);
};

/** A premium booking tests no level, and takes no coupon that is marked for any case. */
export const fitsBooking = (coupon: Coupon): boolean =>
  isUsableCoupon(coupon) &&
  !isPledgedElsewhere(coupon, {}) &&
  (coupon.CaseType ?? CouponCaseType.premium) === CouponCaseType.premium;

const cashDiscount = ({ Code, Price }: CouponDefinition): Discount => ({
  ...NO_DISCOUNT,
  couponCode: Code,
  couponValue: Math.max(0, Number(Price) || 0),
});

/** A percentage comes off the whole of a course, and off the first of two lessons. The server cuts cents the same way. */
export const couponOffer = (coupon: CouponDefinition, price: number, isCourse: boolean): CouponOffer => {
  const valueText = couponValueText(coupon, isCourse ? '' : t('Payment.firstLesson'));
  const share = Number(coupon.Discount);
  if (!(share > 0 && share < 1)) return { valueText, discount: cashDiscount(coupon) };
  const couponValue = Math.trunc(isCourse ? price * (1 - share) : (price * toCents(1 - share)) / 2);
  return { valueText, discount: { ...cashDiscount(coupon), couponValue, share } };
};

/** Where no percentage is worked out, a coupon without a cash value would be spent for nothing. */
export const cashOffer = (coupon: CouponDefinition): CouponOffer | undefined => {
  const discount = cashDiscount(coupon);
  return discount.couponValue > 0 ? { valueText: couponValueText(coupon), discount } : undefined;
};
