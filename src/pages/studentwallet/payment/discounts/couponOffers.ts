import { CaseType } from '@/data/caseKinds';
import { t } from '@/i18n/Translations';
import { toCents } from '@/marketplace/money/balance';
import { isUsableCoupon } from '@/marketplace/money/coupons';
import type { Coupon, CouponDefinition } from '@/net/records';
import { couponValueText } from '../../coupons/couponTexts';
import { type Discount, NO_DISCOUNT } from '../amounts';

/** What a coupon gives for one payment. */
export interface CouponOffer {
  valueText: string;
  discount: Discount;
}

/** A coupon that names no kind of case is valid for any case, but not for a course. */
export const fitsPayment = (
  coupon: Coupon,
  paidFor: { CaseType: number; Level?: string | null },
): boolean => {
  const kind = coupon.CaseType ?? undefined;
  const fitsKind =
    kind === undefined
      ? paidFor.CaseType !== CaseType.coursePayment
      : kind === CaseType.any || kind === paidFor.CaseType;
  return isUsableCoupon(coupon) && fitsKind && (coupon.StudentLevel?.includes(paidFor.Level ?? '') ?? true);
};

/** For a premium booking, the level doesn't matter, and a coupon marked for any case isn't valid. */
export const fitsBooking = (coupon: Coupon): boolean =>
  isUsableCoupon(coupon) && (coupon.CaseType ?? CaseType.premiumTutor) === CaseType.premiumTutor;

const cashDiscount = ({ Code, Price }: CouponDefinition): Discount => ({
  ...NO_DISCOUNT,
  couponCode: Code,
  couponValue: Math.max(0, Number(Price) || 0),
});

/** A percentage applies to a whole course, or to the first of two lessons. Cents are cut off, as the server does. */
export const couponOffer = (coupon: CouponDefinition, price: number, isCourse: boolean): CouponOffer => {
  const valueText = couponValueText(coupon, isCourse ? '' : t('Payment.firstLesson'));
  const share = Number(coupon.Discount);
  if (!(share > 0 && share < 1)) return { valueText, discount: cashDiscount(coupon) };
  const couponValue = Math.trunc(isCourse ? price * (1 - share) : (price * toCents(1 - share)) / 2);
  return { valueText, discount: { ...cashDiscount(coupon), couponValue, share } };
};

/** Undefined for a coupon without a cash value: where percentages don't count, it would be spent for nothing. */
export const cashOffer = (coupon: CouponDefinition): CouponOffer | undefined => {
  const discount = cashDiscount(coupon);
  return discount.couponValue > 0 ? { valueText: couponValueText(coupon), discount } : undefined;
};
