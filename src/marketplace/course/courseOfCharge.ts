import { toCents } from '@/marketplace/money/balance';
import type { CourseRecord, StudentTransaction } from '@/net/records';
import { isPaidFor, registrationOf } from './registration';

const priceBefore = ({ Amount, ScholarshipApplied = 0, CouponPrice = 0 }: StudentTransaction): number =>
  toCents(Amount + ScholarshipApplied + CouponPrice);

const fits = (course: CourseRecord, charge: StudentTransaction): boolean => {
  const {
    Price = 0,
    AdditionItem = [],
    CreateTime = Number.POSITIVE_INFINITY,
  } = registrationOf(course) ?? {};
  const addOns = AdditionItem.reduce((sum, addOn) => sum + addOn.Price, 0);
  const isPrice = [Price, toCents(Price + addOns)].includes(priceBefore(charge));
  return isPaidFor(course) && CreateTime <= charge.ApplyDate && isPrice;
};

/**
 * The course that a charge has paid, among those for which the student has registered. The history doesn't name it, so
 * it is told by time and price, and only where nothing else fits.
 */
export const courseOfCharge = (
  charge: StudentTransaction,
  charges: readonly StudentTransaction[],
  courses: readonly CourseRecord[],
): CourseRecord | undefined => {
  const [course, ...others] = courses.filter((one) => fits(one, charge));
  const isOnlyOne = course && charges.filter((one) => fits(course, one)).length === 1;
  return isOnlyOne && others.length === 0 ? course : undefined;
};
