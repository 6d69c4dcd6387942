import { HOUR } from '@/tools/durations';
import { CHARGED_BY_LEVEL } from './fees';

const EARLY_BIRD_UNTIL = 2 * HOUR;
const EARLY_BIRD = 0;

/**
 * Discounts for applying to a case that has waited for long. They depend on the hours since it was posted, from `hour`
 * to `until`.
 */
const FINAL_CALLS = [
  { ApplyDiscount: 1, hour: 36, until: 48, price: 10 },
  { ApplyDiscount: 2, hour: 48, until: 72, price: 20 },
  { ApplyDiscount: 3, hour: 72, until: 7 * 24, price: 50 },
] as const;

const EARLY_BIRD_PRICE = 20;
/** If the student also agrees with this tutor within a day. */
const QUICK_EARLY_BIRD_PRICE = 30;

interface Discounted {
  CaseType?: number;
  ApplyDiscount?: number;
  ConfirmDiscount?: number;
}

/** Tutors who apply early, or to a case that has waited, get a discount only on the fixed platform fee. */
export const hasFeeDiscount = ({ CaseType = 0 }: Discounted): boolean => CHARGED_BY_LEVEL.includes(CaseType);

export const isEarlyBird = (age: number): boolean => age < EARLY_BIRD_UNTIL;

export const finalCallAt = (age: number) =>
  FINAL_CALLS.find(({ hour, until }) => age >= hour * HOUR && age <= until * HOUR);

/** The `ApplyDiscount` for applying to a case that was posted `age` milliseconds ago. */
export const applyDiscountAt = (age: number): number | undefined =>
  isEarlyBird(age) ? EARLY_BIRD : finalCallAt(age)?.ApplyDiscount;

/** The discount on the platform's fee, in dollars, for when the tutor applied. */
export const feeDiscountOf = (record: Discounted): number => {
  if (!hasFeeDiscount(record)) return 0;
  if (record.ApplyDiscount === EARLY_BIRD)
    return record.ConfirmDiscount === EARLY_BIRD ? QUICK_EARLY_BIRD_PRICE : EARLY_BIRD_PRICE;
  return FINAL_CALLS.find(({ ApplyDiscount }) => ApplyDiscount === record.ApplyDiscount)?.price ?? 0;
};
