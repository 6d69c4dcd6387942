import { CaseType, LessonMode } from '@/data/caseKinds';
import { feeDiscountOf } from '@/data/feeDiscounts';
import { getTutorFinalSalary, getTutorialPrice, getTutorSalary, LESSONS_IN_BLOCK } from '@/data/fees';
import { inCents } from './ledger';
import type { Room } from './records';

const QUICK_MATCH_LESSONS = 2;

export const lessonCountOf = (room: Room): number =>
  room.CaseType === CaseType.quickMatch ? QUICK_MATCH_LESSONS : room.NumOfClass || LESSONS_IN_BLOCK;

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

/** The platform's fee for the tutor; 0 for a level without one. */
export const feeOf = (room: Room): number =>
  Math.max(0, (getTutorialPrice(room) || 0) - feeDiscountOf(room) - (room.CouponDetail?.Price ?? 0));

/** What the tutor of a course gets for each lesson, as the letter lists it. */
export const earningsOf = (room: Room, lessonsGivenBefore: number): number[] => {
  const lessons = lessonCountOf(room);
  const salaryFrom = (firstLesson: number): number =>
    Number(
      getTutorFinalSalary(
        room.TutorPrice ?? room.Price,
        room.HourPerLesson,
        room.TutorialMode2,
        room.TutorialMode3,
        room.ContinuedCaseCount,
        lessons,
        lessonsGivenBefore,
        firstLesson,
      ),
    );
  return Array.from({ length: lessons }, (_lesson, place) =>
    inCents(salaryFrom(place) - salaryFrom(place + 1)),
  );
};

export const scholarshipFor = (paid: number, lessons: number): number => {
  if (lessons > 10) return inCents(paid * 0.03);
  return inCents(paid * (lessons > 4 ? 0.025 : 0.02));
};

/** The deposit that a tutor without a card needs for a case. */
export const depositFor = ({ TutorialMode2 }: Pick<Room, 'TutorialMode2'>): number =>
  TutorialMode2 === LessonMode.group ? 500 : 300;
