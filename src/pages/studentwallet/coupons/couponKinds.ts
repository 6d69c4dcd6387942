/*
 * Sorts coupon types into kinds and derives from them the badge and the congratulation texts.
 * Types without an entry of their own fall through to the money-off treatment.
 */
import type { TranslationKey } from '@/i18n/Translations';
import type { CouponType } from '@/net/records';

/** The values of a coupon's `Type`; any other takes money off. */
export const CouponKind = {
  moneyOff: 1,
  notes: 4,
  swipedGift: 5,
  reservedGift: 6,
  event: 7,
  course: 8,
} as const;

const GIFTS: (CouponType | undefined)[] = [
  CouponKind.notes,
  CouponKind.swipedGift,
  CouponKind.reservedGift,
  CouponKind.event,
];

/**
 * A missing type gives false, as does `course`, which therefore shows its value instead of a gift
 * icon.
 */
export const hasGiftBadge = (type?: CouponType): boolean => GIFTS.includes(type);

type Congratulation = readonly [headline: TranslationKey, line?: TranslationKey];

const CONGRATULATIONS: Record<CouponType, Congratulation> = {
  [CouponKind.notes]: ['Coupon.gotReward', 'Coupon.useForNotes'],
  [CouponKind.swipedGift]: ['Coupon.gotReward', 'Coupon.useInShop'],
  [CouponKind.reservedGift]: ['Coupon.gotReward', 'Coupon.useInShop'],
  [CouponKind.event]: ['Coupon.gotEvent'],
  [CouponKind.course]: ['Coupon.gotCourse'],
};

/**
 * Type 1 has no entry, so the fallback applies and its second line depends on the role. Events and
 * courses have a headline only.
 */
export const congratulation = (type: CouponType, isTutor: boolean): Congratulation =>
  CONGRATULATIONS[type] ?? ['Coupon.gotReward', isTutor ? 'Coupon.useForFee' : 'Coupon.useForTuition'];
