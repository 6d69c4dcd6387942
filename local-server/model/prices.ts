import { CaseType, LessonMode } from '@/data/caseKinds';
import { getTutorFinalSalary, getTutorialPrice, getTutorSalary } from '@/data/fees';
import { inCents } from './ledger';
import type { Room } from './records';

export const lessonCountOf = (room: Room): number => room.NumOfClass || 4;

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

/** Dollars off by `ApplyDiscount`; an early bird who also confirms within a day gets more. */
const PRESET_DISCOUNTS = [20, 10, 20, 50];
const QUICK_EARLY_BIRD = 30;

const presetDiscount = ({ ApplyDiscount = -1, ConfirmDiscount }: Room): number =>
  ApplyDiscount === 0 && ConfirmDiscount === 0 ? QUICK_EARLY_BIRD : (PRESET_DISCOUNTS[ApplyDiscount] ?? 0);

/** What the platform takes from the tutor. A level without a charge costs nothing. */
export const feeOf = (room: Room): number =>
  Math.max(0, (getTutorialPrice(room) || 0) - presetDiscount(room) - (room.CouponDetail?.Price ?? 0));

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
