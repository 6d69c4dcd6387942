import { getTrialPremiumTutorPrice, LESSONS_IN_BLOCK } from '@/data/fees';
import type { CoursePayment, PremiumBookingDetail } from '@/managers/routeParams/studentwallet';
import { tuitionOf } from '@/marketplace/case/tuition';
import { toCents } from '@/marketplace/money/balance';
import { earnedScholarship } from '@/marketplace/money/scholarship';
import type {
  CaseRecord,
  MatchCaseRecord,
  StudentTransaction,
  StudentTransactionHistoryEntry,
} from '@/net/records';

const FIRST_PERIOD_SHARE = 0.85;

export const REFERRAL_OFFER = 100;
export const RENEWAL_OFFER = 30;

/** What lowers a payment: scholarship, coupon or referral, but only one of them. */
export interface Discount {
  scholarship: number;
  couponValue: number;
  couponCode: string | null;
  /** What a percentage coupon leaves to pay, such as 0.85. */
  share?: number;
  referralID?: number;
}

export const NO_DISCOUNT: Discount = { scholarship: 0, couponValue: 0, couponCode: null };

export const isCoursePayment = (paidFor: MatchCaseRecord | CoursePayment): paidFor is CoursePayment =>
  'Code' in paidFor && Boolean(paidFor.Code);

/** The tuition of a case, or the price of a course. A course can be free and still have add-ons to pay. */
export const priceOf = (paidFor: MatchCaseRecord | CoursePayment): number | undefined => {
  if (!isCoursePayment(paidFor)) return tuitionOf(paidFor);
  return Number.parseFloat(String(paidFor.Price)) >= 0 ? Number(paidFor.Price) : undefined;
};

/** Whether the case's tuition explains this payment. After a renewal, the payments of earlier terms had other terms. */
export const isPaymentOf = (payment: StudentTransaction, paidCase: CaseRecord): boolean => {
  const { Amount, ScholarshipApplied = 0, CouponPrice = 0 } = payment;
  const paid = Math.abs(Amount);
  const tuition = tuitionOf(paidCase);
  return tuition === paid || tuition === toCents(paid + ScholarshipApplied + CouponPrice);
};

export const amountToPay = (price: number, balance: number, { scholarship, couponValue }: Discount): number =>
  Math.max(0, toCents(price - balance - scholarship - couponValue));

/**
 * What is left to pay, and what wallet and scholarship pay together when that is nothing. `due` tells what is left with a
 * given balance and discount.
 */
export const billOf = (
  due: (balance: number, discount: Discount) => number,
  balance: number,
  discount: Discount,
) => ({ amount: due(balance, discount), fromOwnMoney: due(0, { ...discount, scholarship: 0 }) });

/** The amount due for a course. Balance, scholarship and coupon lower its price, but not that of its add-ons. */
export const courseAmount = (course: CoursePayment, balance: number, discount: Discount): number => {
  const addOns = (course.AdditionItem ?? []).reduce((sum, { Price }) => sum + (Number(Price) || 0), 0);
  const referral = discount.referralID ? REFERRAL_OFFER : 0;
  return Math.max(0, toCents(amountToPay(course.Price, balance, discount) + addOns - referral));
};

/** The scholarship that a payment for lessons earns. If the number of lessons is unknown, the highest rate applies. */
export const getPlatformCharge = (tuition: number, discount: Discount, numOfClass?: number | null): number =>
  earnedScholarship(amountToPay(tuition, 0, discount), numOfClass ?? Number.POSITIVE_INFINITY);

export type BookingKind = 'trial' | 'firstPeriod' | 'renewal';

export const bookingKind = (
  { isTrialLesson }: PremiumBookingDetail,
  isMatchedBefore: boolean,
): BookingKind => {
  if (isTrialLesson) return 'trial';
  return isMatchedBefore ? 'renewal' : 'firstPeriod';
};

/** The price of a booking with a premium tutor, before the discount that follows a trial. */
export const bookingFee = (tuition: number, kind: BookingKind): number => {
  if (kind === 'trial') return getTrialPremiumTutorPrice(tuition);
  if (kind === 'renewal') return tuition;
  return Math.ceil((tuition / LESSONS_IN_BLOCK) * FIRST_PERIOD_SHARE) * LESSONS_IN_BLOCK;
};

/** Suggests the scholarship used in the latest transaction, if more than that is left. */
export const lastDiscount = (history: readonly StudentTransactionHistoryEntry[], held: number): Discount => {
  const [latest] = history
    .map((entry) => entry.TransactionStudent)
    .filter(Boolean)
    .sort((one, other) => (other.LastUpdate ?? 0) - (one.LastUpdate ?? 0));
  const scholarship = Math.floor(latest?.ScholarshipApplied ?? 0);
  return scholarship > 0 && held > scholarship ? { ...NO_DISCOUNT, scholarship } : NO_DISCOUNT;
};
