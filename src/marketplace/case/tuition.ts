import { CaseType } from '@/data/caseKinds';
import { getTutorSalary, getTutorSalaryPerClass } from '@/data/fees';
import type { PremiumBookingDetail } from '@/managers/routeParams/studentwallet';
import { toCents } from '@/marketplace/money/balance';
import { isQuickMatch, numOfClassOf, QUICK_MATCH_LESSONS, type SomeCase } from './caseRules';

type Lessons = Partial<
  Pick<
    PremiumBookingDetail,
    'CaseType' | 'Price' | 'HourPerLesson' | 'NumOfClass' | 'TutorialMode2' | 'TutorialMode3'
  >
>;

export const lessonCount = (paidFor: Pick<Lessons, 'CaseType' | 'NumOfClass'>): number =>
  paidFor.CaseType === CaseType.quickMatch ? QUICK_MATCH_LESSONS : numOfClassOf(paidFor);

/**
 * What all students of a case pay together for one lesson. The `Price` of a quick match is per lesson, not per hour.
 */
export const lessonTuition = (record: SomeCase): number => {
  const { Price = 0, HourPerLesson = 0, TutorialMode2, TutorialMode3 } = record;
  return isQuickMatch(record)
    ? Price
    : getTutorSalaryPerClass(Price, HourPerLesson, TutorialMode2, TutorialMode3);
};

/**
 * The tuition of all lessons to be paid. Undefined if price or hours are missing: such lessons can't be paid for, and
 * must not count as free.
 */
export const tuitionOf = (lessons: Lessons): number | undefined => {
  const tuition = getTutorSalary(
    Number(lessons.Price),
    Number(lessons.HourPerLesson),
    lessons.TutorialMode2,
    lessons.TutorialMode3,
    lessonCount(lessons),
    0,
    lessons.CaseType === CaseType.quickMatch,
  );
  return tuition > 0 ? toCents(tuition) : undefined;
};
