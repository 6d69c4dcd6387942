import { CaseType } from '@/data/caseKinds';
import { ChargeStatus, type LessonDateTime } from '@/net/records';
import type { Account } from '../seeds/accounts';
import { stamp, userOf, type World } from '../world';
import { addBox } from './boxes';
import { balanceOf, book, feeOwedIn, inCents, nextPaymentId, sumOf } from './ledger';
import { roomsOfUser } from './lookup';
import { scholarshipFor } from './prices';
import { isCourse, lessonEnd, lessonsOfTerm, type Room, type Term, TransactionStatus } from './records';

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

const paySalary = (world: World, room: Room, term: Term, taken: number): void => {
  const LessonTime = lessonsOfTerm(room, term)[0]?.Time ?? room.CreateTime;
  world.salaries.push({
    ID: nextPaymentId(world),
    ...idsOf(room),
    CreateDate: stamp(world),
    Status: TransactionStatus.waiting,
    Amount: sumOf(term.earnings.slice(0, taken)),
    LessonFinished: taken,
    PaymentMethod: BY_BANK_TRANSFER,
    LessonStartTime: LessonTime,
    LessonPriceGroup: [{ LessonTime, isTrialLesson: term.lessons === 1 }],
    Terms: term.terms,
  });
  room.ChargeStatus = ChargeStatus.charged;
};

const payTutor = (world: World, room: Room, term: Term, taken: number): void => {
  // In an ordinary case the student pays the tutor directly.
  if (room.CaseType === CaseType.ordinary) return;
  const Amount = inCents((term.tuition * taken) / term.lessons);
  book(world, userOf(world, room.TID), { Action: 'CE', Amount, ...idsOf(room) });
};

/** Pays the tutor. The fee is charged later. */
const closeTerm = (world: World, room: Room, term: Term, taken: number): void => {
  term.isSettled = true;
  if (taken > 0) (isCourse(room) ? paySalary : payTutor)(world, room, term, taken);
};

/**
 * Offers the student the scholarship of a settled term, once its lessons are over: two prepaid lessons are settled a
 * week after the first. Returns false as long as there is nothing to offer.
 */
export const offerScholarship = (world: World, room: Room, term: Term): boolean => {
  const { scholarship = 0, TransactionID } = term;
  const isOver = (lesson: LessonDateTime) => isCourse(room) || lessonEnd(room, lesson) <= Date.now();
  if (scholarship <= 0 || !lessonsOfTerm(room, term).every(isOver)) return false;
  term.scholarship = undefined;
  const Message = `課堂已完成，你可以領取 $${scholarship} 獎學金。`;
  addBox(world, room, 'ScholarshipDistribute', { scholarship, TransactionID, Message });
  return true;
};

/** Pays the tutor for a whole term. Call `takeFees` afterwards. */
export const settle = (world: World, room: Room, term: Term): void => {
  closeTerm(world, room, term, term.lessons);
  term.scholarship = scholarshipFor(term.paid, term.lessons);
  offerScholarship(world, room, term);
};

/**
 * How many lessons count as taken without asking the student: the signed ones of a course, else those whose time has
 * passed.
 */
export const lessonsTaken = (room: Room, term: Term): number => {
  const since = room.StudentPaymentTime ?? 0;
  const isTaken = ({ isTutorConfirm, Time }: LessonDateTime) =>
    isCourse(room) ? isTutorConfirm : Time >= since && Time <= Date.now();
  return Math.min(term.lessons, lessonsOfTerm(room, term).filter(isTaken).length);
};

/**
 * Ends a term early: the student gets the money for the other lessons back, the tutor is paid for those that were
 * taken.
 */
export const settleEarly = (world: World, room: Room, term: Term, taken: number): void => {
  const Amount = inCents((term.paid * (term.lessons - taken)) / term.lessons);
  if (Amount > 0)
    book(world, userOf(world, room.SID), { Action: 'RF', Platform: 'System', Amount, ...idsOf(room) });
  term.feeOwed = Math.min(term.feeOwed, inCents((term.tuition * taken) / term.lessons));
  closeTerm(world, room, term, taken);
  if (taken > 0 && !isCourse(room)) takeFees(world, [room]);
};
