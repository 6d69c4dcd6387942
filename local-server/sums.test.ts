/*
 * Checks that the same match costs and earns the same wherever its sums are shown. For each case
 * type it takes a proposed match through acceptance, payment and thirty days of time. Along the
 * way it compares the confirmation letter, the tuition to pay, both wallets and the salaries with
 * the figures of the table. The steps build on each other, so their order matters.
 */
import { expect, it } from 'vitest';
import { CaseType } from '@/data/caseKinds';
import { getTutorialPrice } from '@/data/fees';
import { tuitionOf } from '@/marketplace/case/tuition';
import type { ConfirmationLetterData } from '@/pages/confirmcase/letters/letterData';
import { earnings, getFeeDetails } from '@/pages/confirmcase/letters/letterSums';
import { sumOf } from './model/ledger';
import { seededWorld } from './testing';

/** The sum in the tutor's confirmation letter: for a course what the tutor earns, else the fee. */
const sumInLetter = (data: ConfirmationLetterData): number => {
  const { CaseType: type } = data.caseDetail;
  if (type === CaseType.shortTermCourse) return sumOf(earnings(data, 0));
  if (type === CaseType.ordinary || type === CaseType.quickMatch) return getTutorialPrice(data.caseDetail);
  // For the other types the sum is read from the text of the letter: "$600" gives 600. A text
  // without an amount gives NaN, which equals no expected figure.
  return Number(/\$(\d+)/.exec(getFeeDetails(data, 0).total)?.[1]);
};

/** Two lessons, or four for a course, of 1.5 hours at $250 an hour. For a quick match $250 is the price of a lesson. */
it.each([
  [CaseType.ordinary, { toPay: 0, inLetter: 240, earned: 0 }],
  [CaseType.shortTermCourse, { toPay: 1500, inLetter: 1200, earned: 1200 }],
  [CaseType.olderFixedCharge, { toPay: 750, inLetter: 600, earned: 750 }],
  [CaseType.quickMatch, { toPay: 500, inLetter: 240, earned: 500 }],
  [CaseType.fixedCharge, { toPay: 750, inLetter: 600, earned: 750 }],
  [CaseType.manual, { toPay: 750, inLetter: 750, earned: 750 }],
])(
  'letter, payment page, bookings and wallets agree on a case of type %i',
  (type, { toPay, inLetter, earned }) => {
    // A new world for each type, so that bookings of one row can't count in the next.
    const { world, scene } = seededWorld();
    const room = scene.roomAt('tutorProposed', { SID: 1002, TID: 2005, CaseType: type });
    const record = room.record();
    const { Price: price, HourPerLesson: hourPerLesson, LessonDateTime: lessonGroup } = record;
    expect(sumInLetter({ price, hourPerLesson, lessonGroup, caseDetail: record })).toBe(inLetter);
    room.student.accepts();
    // An ordinary case has no tuition to pay here, so this step is left out for it.
    if (toPay > 0) {
      expect(tuitionOf(room.record())).toBe(toPay);
      room.student.pays({ Amount: toPay });
    }
    // What comes in and what is spent both count as positive amounts. So a payment of 750 gives
    // 1500, although the balance ends at 0.
    expect(sumOf(room.student.wallet().rows.map(({ Amount }) => Amount))).toBe(2 * toPay);
    const isCourse = type === CaseType.shortTermCourse;
    // Except for a course, the sum in the letter is held in the tutor's wallet until it is booked.
    expect(room.tutor.wallet().held).toBe(isCourse ? 0 : inLetter);

    // Ageing also runs the rules that are due, so the bookings below exist as soon as this
    // returns.
    scene.staff.age({ CID: room.ids.CID, hours: 30 * 24 });
    if (isCourse) room.tutor.signs();
    const booked = (Action: string) =>
      sumOf(
        room.tutor
          .wallet()
          .rows.filter((row) => row.Action === Action)
          .map(({ Amount }) => Amount),
      );
    const salary = sumOf(world.salaries.filter(({ TID }) => TID === 2005).map(({ Amount }) => Amount));
    // Earnings may arrive as a 'CE' booking or as a salary, so both are added up. For a fixed
    // charge this gives 750 earned and 600 booked as 'CM', and for a course 1200 and 0.
    expect([booked('CE') + salary, booked('CM')]).toEqual([earned, isCourse ? 0 : inLetter]);
    expect(room.student.wallet().balance).toBe(0);
  },
);
