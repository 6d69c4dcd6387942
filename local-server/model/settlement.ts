import { CaseType } from '@/data/caseKinds';
import { ChargeStatus, type LessonDateTime } from '@/net/records';
import type { Account } from '../seeds/accounts';
import { stamp, userOf, type World } from '../world';
import { addBox, notify } from './boxes';
import { giveCouponBack } from './coupons';
import { balanceOf, book, feeOwedIn, inCents, nextPaymentId, sumOf } from './ledger';
import { roomOf, roomsOfUser } from './lookup';
import { scholarshipFor } from './prices';
import {
  type Dispute,
  isCourse,
  lessonEnd,
  lessonsOfTerm,
  type Room,
  type SalaryClaim,
  type Term,
  type Transaction,
  TransactionStatus,
  type UnpaidLessons,
} from './records';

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

/** The salary for a term's lessons after the first `from`, up to `to`. */
const salaryFor = (room: Room, term: Term, from: number, to: number): SalaryClaim => {
  const LessonTime = lessonsOfTerm(room, term)[0]?.Time ?? room.CreateTime;
  return {
    ...idsOf(room),
    Status: TransactionStatus.waiting,
    Amount: sumOf(term.earnings.slice(from, to)),
    LessonFinished: to - from,
    PaymentMethod: BY_BANK_TRANSFER,
    LessonStartTime: LessonTime,
    LessonPriceGroup: [{ LessonTime, isTrialLesson: term.lessons === 1 }],
    Terms: term.terms,
  };
};

const bookSalary = (world: World, claim: SalaryClaim): void => {
  world.salaries.push({ ...claim, ID: nextPaymentId(world), CreateDate: stamp(world) });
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
  if (taken === 0) return;
  if (isCourse(room)) {
    bookSalary(world, salaryFor(room, term, 0, taken));
    room.ChargeStatus = ChargeStatus.charged;
  } else payTutor(world, room, term, taken);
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

/** The student has taken all lessons of a term, for which a scholarship was promised once. */
const rewardStudent = (world: World, room: Room, term: Term): void => {
  if (room.boxes.some((box) => box.scholarship && box.TransactionID === term.TransactionID)) return;
  term.scholarship = scholarshipFor(term.paid, term.lessons);
  offerScholarship(world, room, term);
};

/** Pays the tutor for a whole term. Call `takeFees` afterwards. */
export const settle = (world: World, room: Room, term: Term): void => {
  closeTerm(world, room, term, term.lessons);
  rewardStudent(world, room, term);
};

const countLessons = (room: Room, term: Term, isCounted: (lesson: LessonDateTime) => boolean): number =>
  Math.min(term.lessons, lessonsOfTerm(room, term).filter(isCounted).length);

/** How many lessons of a term have begun. */
const lessonsBegun = (room: Room, term: Term): number =>
  countLessons(room, term, ({ Time }) => Time >= term.matchTime && Time <= Date.now());

/** How many lessons count as taken without asking the student: the signed ones of a course, else those that have begun. */
export const lessonsTaken = (room: Room, term: Term): number =>
  isCourse(room)
    ? countLessons(room, term, ({ isTutorConfirm }) => isTutorConfirm === true)
    : lessonsBegun(room, term);

const tellOne = (world: World, room: Room, Message: string, to: 'student' | 'tutor'): void =>
  addBox(world, room, 'SystemMessage', {
    Message,
    isStudentShow: to === 'student',
    isTutorShow: to === 'tutor',
  });

/**
 * Gives back the scholarship that paid for a part of these lessons, and the coupon if the term had no other lesson.
 * Neither can be turned into money.
 */
const returnDiscounts = (world: World, room: Room, unpaid: UnpaidLessons): void => {
  const payment = world.transactions.find(({ ID }) => ID === unpaid.TransactionID);
  if (!payment) return;
  const student = userOf(world, room.SID);
  const scholarship = inCents((payment.ScholarshipApplied ?? 0) * unpaid.share);
  if (scholarship > 0) {
    student.ScholarShip = inCents(student.ScholarShip + scholarship);
    student.ScholarShipUsed = inCents(student.ScholarShipUsed - scholarship);
    tellOne(world, room, `未上課堂用了的 $${scholarship} 獎學金已退回，下次付款時可以再用。`, 'student');
  }
  if (payment.couponSpent && unpaid.isNoneTaken) {
    giveCouponBack(student, payment.couponSpent, payment.ApplyDate);
    payment.couponSpent = undefined;
    tellOne(world, room, '未有上課，所用的優惠券已退回，下次付款時可以再用。', 'student');
  }
};

const returnTutorCoupon = (world: World, room: Room, { matchTime }: Term): void => {
  const { CouponDetail } = room;
  if (isCourse(room) || !CouponDetail?.Code) return;
  giveCouponBack(userOf(world, room.TID), CouponDetail.Code, matchTime);
  room.CouponDetail = undefined;
  tellOne(world, room, '所用的優惠券未有減免平台費，已退回，可以再用。', 'tutor');
};

/** The fee is never more than the tuition for the lessons taken, in which case the tutor's coupon lowers nothing. */
const limitFee = (world: World, room: Room, term: Term, taken: number): void => {
  const most = inCents((term.tuition * taken) / term.lessons);
  if (term.feeOwed >= most) returnTutorCoupon(world, room, term);
  term.feeOwed = Math.min(term.feeOwed, most);
};

/** Tells both that staff must find out whether some lessons took place. */
export const tellOfDispute = (world: World, room: Room, taken: number, held: number): void => {
  const Message = `已到時間的課堂有${held}堂，雙方確認已上的有${taken}堂。其餘${held - taken}堂的學費待客服核實後處理。`;
  addBox(world, room, 'SystemMessage', { Message });
};

/**
 * Ends a term early: the student gets the money for the other lessons back, the tutor is paid for those that were
 * taken. In a course, the tutor may have signed more than the student counts, or have had no time to sign. The money
 * for these lessons waits until staff decide. Returns true if there are any.
 */
export const settleEarly = (world: World, room: Room, term: Term, taken: number): boolean => {
  const held = isCourse(room) ? Math.max(taken, lessonsTaken(room, term), lessonsBegun(room, term)) : taken;
  const paidAfter = (lessons: number) => inCents((term.paid * (term.lessons - lessons)) / term.lessons);
  const refund = (row: Pick<Transaction, 'Amount'> & Partial<Transaction>) =>
    book(world, userOf(world, room.SID), { Action: 'RF', Platform: 'System', ...idsOf(room), ...row });
  const unpaid = (from: number, to: number): UnpaidLessons => ({
    TransactionID: term.TransactionID,
    share: (to - from) / term.lessons,
    isNoneTaken: from === 0,
    hasLast: to === term.lessons,
  });
  const Amount = paidAfter(held);
  if (Amount > 0) refund({ Amount });
  returnDiscounts(world, room, unpaid(held, term.lessons));
  if (held > taken) {
    refund({
      Amount: paidAfter(taken) - Amount,
      Status: TransactionStatus.waiting,
      dispute: { salary: salaryFor(room, term, taken, held), unpaid: unpaid(taken, held) },
    });
    tellOfDispute(world, room, taken, held);
  }
  limitFee(world, room, term, taken);
  closeTerm(world, room, term, taken);
  if (taken === term.lessons) rewardStudent(world, room, term);
  if (taken > 0 && !isCourse(room)) takeFees(world, [room]);
  return held > taken;
};

/**
 * Takes back the salary for a settled term of a course, so that the term can be settled anew. Returns false if the tutor
 * has got it already.
 */
export const reopenTerm = (world: World, term: Term): boolean => {
  const salary = world.salaries.find(
    ({ Terms, Status }) => Terms === term.terms && Status === TransactionStatus.waiting,
  );
  if (!salary) return false;
  world.salaries = world.salaries.filter((other) => other !== salary);
  term.isSettled = false;
  return true;
};

/** Staff have found out whether lessons took place. */
export const decideDispute = (world: World, { salary, unpaid }: Dispute, isRefunded: boolean): void => {
  const room = roomOf(world, salary.CID, salary.TID);
  const term = room.terms.find(({ TransactionID }) => TransactionID === unpaid.TransactionID);
  if (isRefunded) returnDiscounts(world, room, unpaid);
  else bookSalary(world, salary);
  if (term && !isRefunded && unpaid.hasLast) rewardStudent(world, room, term);
  const Message = `客服已核實：${salary.LessonFinished}堂的學費${isRefunded ? '已退回學生的錢包' : '會以薪金發放給導師'}。`;
  addBox(world, room, 'SystemMessage', { Message });
  notify(world, room, Message);
};
