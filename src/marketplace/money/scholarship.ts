import { LESSONS_IN_BLOCK } from '@/data/fees';
import { toCents } from './balance';

const LONGEST_COURSE = { lessons: 16, percent: 3 };

/** The share of the tuition that a student gets back as scholarship, by the number of lessons in a course. */
export const scholarshipRates = [{ lessons: 4, percent: 2 }, { lessons: 10, percent: 2.5 }, LONGEST_COURSE];

/** The scholarship earned by a payment. `paid` is the tuition minus scholarship and coupon. */
export const earnedScholarship = (paid: number, numOfClass?: number | null): number => {
  const lessons = numOfClass ?? LESSONS_IN_BLOCK;
  const { percent } = scholarshipRates.find((rate) => lessons <= rate.lessons) ?? LONGEST_COURSE;
  return toCents((paid * percent) / 100);
};
