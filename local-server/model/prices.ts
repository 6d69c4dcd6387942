import { CaseType, LessonMode } from '@/data/caseKinds';
import { feeDiscountOf } from '@/data/feeDiscounts';
import { getTutorFinalSalary, getTutorialPrice, getTutorSalary, LESSONS_IN_BLOCK } from '@/data/fees';
import type { PaidTerms } from '@/net/records';
import { inCents } from './ledger';
import type { Room } from './records';

const QUICK_MATCH_LESSONS = 2;

export const lessonCountOf = (room: Room): number =>
  room.CaseType === CaseType.quickMatch ? QUICK_MATCH_LESSONS : room.NumOfClass || LESSONS_IN_BLOCK;

/** What a payment keeps of the terms it was made on. */
export const paidTermsOf = (room: Room): PaidTerms => {
  const { CaseType: type, Price, HourPerLesson, SalaryBase, TutorialMode2, TutorialMode3 } = room;
  const NumOfClass = lessonCountOf(room);
  return { CaseType: type, Price, HourPerLesson, SalaryBase, NumOfClass, TutorialMode2, TutorialMode3 };
};

export const tuitionOf = (room: Room): number =>
  getTutorSalary(
    room.Price,
    room.HourPerLesson,
    room.TutorialMode2,
    room.TutorialMode3,
    lessonCountOf(room),
    0,
    room.CaseType === CaseType.quickMatch,
  );

/** What the platform takes from the tutor. A level without a charge costs nothing. */
export const feeOf = (room: Room): number =>
  Math.max(0, (getTutorialPrice(room) || 0) - feeDiscountOf(room) - (room.CouponDetail?.Price ?? 0));

export const salaryOf = (room: Room, lessonsGivenBefore: number): number =>
  Number(
    getTutorFinalSalary(
      room.TutorPrice ?? room.Price,
      room.HourPerLesson,
      room.TutorialMode2,
      room.TutorialMode3,
      room.ContinuedCaseCount,
      lessonCountOf(room),
      lessonsGivenBefore,
    ),
  );

export const scholarshipFor = (paid: number, lessons: number): number => {
  if (lessons > 10) return inCents(paid * 0.03);
  return inCents(paid * (lessons > 4 ? 0.025 : 0.02));
};

/** What a tutor without a card must keep in the wallet for a case. */
export const depositFor = ({ TutorialMode2 }: Pick<Room, 'TutorialMode2'>): number =>
  TutorialMode2 === LessonMode.group ? 500 : 300;
