import { t } from '@/i18n/Translations';
import type { Coupon, CouponDefinition, CouponListItem, CouponPledge } from '@/net/records';

const USABLE = 0;
const USED = 1;
const NOT_FOR_PAYMENT = 5;

/** Campaigns whose coupons stay in the list once they are used. */
const LISTED_WHEN_USED = ['WELCOME_APRIL', 'WELCOME_MAY', 'WELCOME_JUNE'];

/** The values of a coupon's `CaseType` that have a meaning of their own. */
export const CouponCaseType = { premium: 3, quickMatch: 4, course: 6, any: 7 } as const;

/** It can be offered for a payment, restrictions aside. */
export const isUsableCoupon = ({ Status }: Coupon): boolean => Status === USABLE;

/** Two bookings with premium tutors are never the same place. */
export const isSamePlace = (one: CouponPledge, other: CouponPledge): boolean =>
  Boolean(one.CID || one.Code) && one.CID === other.CID && one.TID === other.TID && one.Code === other.Code;

/** Another chatroom or course holds it for now, so it can't be used here. */
export const isPledgedElsewhere = ({ PledgedTo }: Pick<Coupon, 'PledgedTo'>, here: CouponPledge): boolean =>
  PledgedTo !== undefined && !isSamePlace(PledgedTo, here);

/** It counts for a badge or a dot. */
export const isValidCoupon = (coupon: Coupon): boolean =>
  isUsableCoupon(coupon) || coupon.Status === NOT_FOR_PAYMENT;

/** The coupon page shows every held coupon of a code that is listed, so also a used twin of a valid one. */
export const isListedCoupon = ({ Code }: Coupon, held: readonly Coupon[]): boolean =>
  held.some(
    (other) =>
      other.Code === Code &&
      (isValidCoupon(other) || (other.Status === USED && LISTED_WHEN_USED.includes(Code))),
  );

/** In the order of the held coupons; one without a definition is left out. */
export const joinCoupons = (
  held: readonly Coupon[],
  definitions: readonly CouponDefinition[],
): CouponListItem[] =>
  held.flatMap(({ Code, CreateTime, ExpiredTime, ShareCode, Status, PledgedTo }) => {
    const definition = definitions.find((each) => each.Code === Code);
    return definition ? [{ ...definition, CreateTime, ExpiredTime, ShareCode, Status, PledgedTo }] : [];
  });

/** The kind of case to which a coupon is restricted, if it is. */
export const getCouponCaseTypeLabel = (caseType?: number | null): string | undefined => {
  if (caseType === undefined || caseType === null || caseType === CouponCaseType.any) return undefined;
  const kind = (['premium', 'quickMatch', 'course'] as const).find(
    (name) => CouponCaseType[name] === caseType,
  );
  return t(`Wallet.couponFor.${kind ?? 'ordinary'}`);
};
