import { CaseType } from '@/data/caseKinds';
import { ChargeStatus } from '@/net/records';
import type { Account } from '../seeds/accounts';
import { stamp, userOf, type World } from '../world';
import { addBox } from './boxes';
import { balanceOf, book, feeOwedIn, inCents, nextPaymentId, sumOf } from './ledger';
import { roomsOfUser } from './lookup';
import { scholarshipFor } from './prices';
import { isCourse, lessonsOfTerm, type Room, type Term, TransactionStatus } from './records';

const BY_BANK_TRANSFER = 0;

const idsOf = (room: Room) => ({ CID: room.ID, TID: room.TID });

/** Charges the fee to the wallet, and what is missing there to the card. */
const chargeFee = (world: World, room: Room): void => {
  const tutor = userOf(world, room.TID);
  const Amount = feeOwedIn(room);
  const gap = inCents(Amount - balanceOf(world, tutor));
  if (gap > 0 && !tutor.card) {
    if (room.ChargeStatus !== ChargeStatus.failed)
      book(world, tutor, { Action: 'CM', Amount, Status: TransactionStatus.failed, ...idsOf(room) });
    room.ChargeStatus = ChargeStatus.failed;
    return;
  }
  if (gap > 0) book(world, tutor, { Action: 'DP', Platform: 'CreditCard', Amount: gap });
  if (Amount > 0) book(world, tutor, { Action: 'CM', Amount, ...idsOf(room) });
  for (const term of room.terms) term.feeOwed = 0;
  room.ChargeStatus = ChargeStatus.charged;
};

export const roomsWithFailedFee = (world: World, tutor: Account): Room[] =>
  roomsOfUser(world, tutor).filter(
    (room) => room.TID === tutor.ID && room.ChargeStatus === ChargeStatus.failed,
  );

export const retryFailedFees = (world: World, tutor: Account): void => {
  for (const room of roomsWithFailedFee(world, tutor)) chargeFee(world, room);
};

/**
 * Charges the fees of these chatrooms, and then tries again to charge those that failed before. Call it when the
 * tutors have got their income.
 */
export const takeFees = (world: World, rooms: Room[]): void => {
  for (const room of rooms) chargeFee(world, room);
  for (const TID of new Set(rooms.map((room) => room.TID))) retryFailedFees(world, userOf(world, TID));
};

const bookSalary = (world: World, room: Room, term: Term, taken: number): void => {
  const LessonTime = lessonsOfTerm(room, term)[0]?.Time ?? room.CreateTime;
  world.salaries.push({
    ...idsOf(room),
    ID: nextPaymentId(world),
    CreateDate: stamp(world),
    Status: TransactionStatus.waiting,
    Amount: sumOf(term.earnings.slice(0, taken)),
    LessonFinished: taken,
    PaymentMethod: BY_BANK_TRANSFER,
    LessonStartTime: LessonTime,
    LessonPriceGroup: [{ LessonTime, isTrialLesson: term.lessons === 1 }],
  });
};

/** Pays the tutor for the lessons taken. The fee is charged later. */
const payTutor = (world: World, room: Room, term: Term, taken: number): void => {
  term.isSettled = true;
  if (taken === 0) return;
  if (isCourse(room)) {
    bookSalary(world, room, term, taken);
    room.ChargeStatus = ChargeStatus.charged;
  } else if (room.CaseType !== CaseType.ordinary) {
    // In an ordinary case the student pays the tutor directly.
    const Amount = inCents((term.tuition * taken) / term.lessons);
    book(world, userOf(world, room.TID), { Action: 'CE', Amount, ...idsOf(room) });
  }
};

/** Pays the tutor for a whole term, and offers the student the scholarship for it. Call `takeFees` afterwards. */
export const settle = (world: World, room: Room, term: Term): void => {
  payTutor(world, room, term, term.lessons);
  const scholarship = scholarshipFor(term.paid, term.lessons);
  if (scholarship <= 0) return;
  const Message = `課堂已完成，你可以領取 $${scholarship} 獎學金。`;
  addBox(world, room, 'ScholarshipDistribute', { scholarship, TransactionID: term.TransactionID, Message });
};

/** How many lessons of a term were taken: in a course those that the tutor has signed, else those that have begun. */
export const lessonsTaken = (room: Room, term: Term): number =>
  Math.min(
    term.lessons,
    lessonsOfTerm(room, term).filter(({ Time, isTutorConfirm }) =>
      isCourse(room) ? isTutorConfirm : Time >= term.matchTime && Time <= Date.now(),
    ).length,
  );

/**
 * Ends a term early: the student gets the money for the other lessons back, at once or when staff have checked it, and
 * the tutor is paid for those that were taken.
 */
export const settleEarly = (
  world: World,
  room: Room,
  term: Term,
  taken: number,
  Status: TransactionStatus = TransactionStatus.done,
): void => {
  const Amount = inCents((term.paid * (term.lessons - taken)) / term.lessons);
  if (Amount > 0)
    book(world, userOf(world, room.SID), {
      ...{ Action: 'RF', Platform: 'System', Amount, Status },
      ...idsOf(room),
    });
  // The fee is never more than the tuition for these lessons.
  term.feeOwed = Math.min(term.feeOwed, inCents((term.tuition * taken) / term.lessons));
  payTutor(world, room, term, taken);
  if (taken > 0 && !isCourse(room)) takeFees(world, [room]);
};
