import { CaseType } from '@/data/caseKinds';
import { t } from '@/i18n/Translations';
import type { Coupon, CouponDefinition, CouponListItem } from '@/net/records';

const USABLE = 0;
const USED = 1;
const NOT_FOR_PAYMENT = 5;

/** Campaigns whose coupons stay in the list after they were used. */
const LISTED_WHEN_USED = ['WELCOME_APRIL', 'WELCOME_MAY', 'WELCOME_JUNE'];

/** The kinds of case for which a coupon has a label of its own; all others are ordinary cases. */
const LABELLED: Partial<Record<number, 'premium' | 'quickMatch' | 'course'>> = {
  [CaseType.premiumTutor]: 'premium',
  [CaseType.quickMatch]: 'quickMatch',
  [CaseType.coursePayment]: 'course',
};

/** True if the coupon can be offered for a payment, unless its restrictions forbid it. */
export const isUsableCoupon = ({ Status }: Coupon): boolean => Status === USABLE;

const isSpentCoupon = ({ Status }: Coupon): boolean => Status === USED;

/** True if the coupon counts for badges and dots. */
export const isValidCoupon = (coupon: Coupon): boolean =>
  isUsableCoupon(coupon) || coupon.Status === NOT_FOR_PAYMENT;

/** Whether the coupon page lists a coupon. If one coupon of a code is listed, all of that code are, even used ones. */
export const isListedCoupon = ({ Code }: Coupon, held: readonly Coupon[]): boolean =>
  held.some(
    (other) =>
      other.Code === Code &&
      (isValidCoupon(other) || (isSpentCoupon(other) && LISTED_WHEN_USED.includes(Code))),
  );

/** Adds its definition to each held coupon, in the same order. A coupon without a definition is left out. */
export const joinCoupons = (
  held: readonly Coupon[],
  definitions: readonly CouponDefinition[],
): CouponListItem[] =>
  held.flatMap(({ Code, CreateTime, ExpiredTime, ShareCode, Status }) => {
    const definition = definitions.find((each) => each.Code === Code);
    return definition ? [{ ...definition, CreateTime, ExpiredTime, ShareCode, Status }] : [];
  });

/** The kind of case to which a coupon is restricted, if it is. */
export const getCouponCaseTypeLabel = (caseType?: number | null): string | undefined => {
  if (caseType === undefined || caseType === null || caseType === CaseType.any) return undefined;
  return t(`Wallet.couponFor.${LABELLED[caseType] ?? 'ordinary'}`);
};
