/*
 * Applies the rules that depend on the clock, and can shift a case back in time so that they fall
 * due. `runDueRules` reads the clock, goes through the chatrooms to close overdue ones and ask for
 * lesson signatures, then settles finished terms and lapses other records, and lastly expires old
 * cases. What has been done is remembered in the records themselves, as statuses and flags, so
 * repeated runs don't do it twice. `ageCase` changes only stored times and leaves the consequences
 * to the next run.
 */
import { CaseType } from '@/data/caseKinds';
import { settlementTime } from '@/data/settlement';
import { CaseStatus, PaymentBoxStatus, PostedCaseStatus } from '@/net/records';
import { DAY, HOUR } from '@/tools/durations';
import { isRecord } from '../fields';
import { userOf, type World } from '../world';
import { addBox, closeBoxes, notify, PAYMENT_BOXES, usualText } from './boxes';
import { showDelayed } from './cases';
import { lapseCoupons } from './coupons';
import { lapseRegistrations } from './courses';
import { receiptsFor } from './ledger';
import { caseOf, roomsOfCase } from './lookup';
import { isArranging, isCourse, isLive, isTeaching, lessonsOfTerm, type Room } from './records';
import { closeRoom, hasLapsed, setCaseStatus } from './rooms';
import { settle, takeFees } from './settlement';
import { endBans } from './standing';

/** A chatroom closes three days and half a minute after the midnight (UTC) that follows its opening. */
const closingTime = ({ CreateTime, ExtendDay = 0 }: Room): number =>
  (Math.floor(CreateTime / DAY) + ExtendDay + 4) * DAY + 30_000;

const closeUnpaid = (world: World, room: Room): void => {
  // Goes before `closeRoom`, which closes the same kinds of boxes with `roomClosed` instead of
  // `expired`.
  closeBoxes(room, PAYMENT_BOXES, PaymentBoxStatus.expired);
  closeRoom(world, room, CaseStatus.expired);
  addBox(world, room, 'PaymentExpiredStudent');
  addBox(world, room, 'PaymentExpiredTutor');
  notify(world, room, '付款限期已過，此對話已結束。');
};

/** A room in which lessons are taught stays open, however long its renewal takes. */
const closeOverdue = (world: World, room: Room, time: number): void => {
  if (isTeaching(room)) return;
  // A receipt that belongs to the room holds off the payment deadline.
  const isPaymentDue = room.Status === CaseStatus.awaitingPayment && receiptsFor(world, room).length === 0;
  // Without a deadline the fallback is `time` itself, which is never later than itself, so the
  // room stays open.
  if (isPaymentDue && time > (room.PaymentDeadline ?? time)) closeUnpaid(world, room);
  // Rooms awaiting payment are past arranging, so this limit doesn't touch them. A room opened on
  // Monday at 10:00 UTC, without extra days, closes after Friday 00:00:30.
  if (!isArranging(room) || time <= closingTime(room)) return;
  closeRoom(world, room, CaseStatus.expired);
  notify(world, room, '雙方未有在限期前確認課堂，此對話已結束。');
};

const askForSignatures = (world: World, room: Room, time: number): void => {
  for (const term of room.terms) {
    const lessons = lessonsOfTerm(room, term);
    // Compares identity, not content: `lessonsOfTerm` returns the room's own list only for a term
    // without a recorded list, so terms with a record offer no renewal.
    const mayRenew = room.CaseType === CaseType.shortTermCourse && lessons === room.LessonDateTime;
    const begun = lessons.filter(({ Time, isShowConfirmation }) => Time <= time && !isShowConfirmation);
    for (const lesson of begun) {
      // Marks the lesson as asked about, so later runs skip it.
      lesson.isShowConfirmation = true;
      addBox(world, room, 'LessonConfirmation', { LessonTime: lesson.Time });
      // The renewal is offered once the last lesson but one has begun, the 7th of 8. A term of one
      // lesson has no such lesson and gets no offer.
      if (mayRenew && lesson === lessons.at(-2)) addBox(world, room, 'ReissuanceCourse');
    }
    // One notice per term and run, however many lessons have begun since the last run.
    if (begun.length > 0) notify(world, room, usualText('LessonConfirmation'), userOf(world, room.SID));
  }
};

const settleDue = (world: World, time: number): void => {
  const due = world.rooms.filter(
    (room) =>
      isTeaching(room) &&
      !isCourse(room) &&
      time >= settlementTime(room) &&
      room.terms.some(({ isSettled }) => !isSettled),
  );
  for (const room of due) for (const term of room.terms) if (!term.isSettled) settle(world, room, term);
  // Runs after every due term is settled, so that the tutors' income is in their wallets before
  // the fees are taken from there.
  takeFees(world, due);
};

/**
 * Does everything that is due by now. The server has no timers: this runs before each request, and after each call of
 * `/control`.
 */
export const runDueRules = (world: World): void => {
  const time = Date.now();
  for (const room of world.rooms) {
    closeOverdue(world, room, time);
    if (isTeaching(room) && isCourse(room)) askForSignatures(world, room, time);
  }
  settleDue(world, time);
  showDelayed(world, time);
  lapseCoupons(world, time);
  lapseRegistrations(world, time);
  endBans(world, time);
  // Comes after the rooms were closed above, so a lapsed case whose last live room has just
  // expired ends in the same run.
  for (const record of world.cases) {
    const isOver = record.Status === PostedCaseStatus.open && hasLapsed(record);
    if (isOver && !roomsOfCase(world, record.ID).some(isLive))
      setCaseStatus(world, record, PostedCaseStatus.expired);
  }
};

/**
 * Matches names such as `LessonStartTime`, `matchTime` and `RejectTimeTutor`, but not
 * `TimeChangeCount`. A new time field needs a fitting name, or `ageCase` leaves it behind.
 */
const NAME_OF_A_TIME = /(Time|Date|Deadline|LastSeen|LastUpdate)$|^RejectTime/;

/**
 * Changes the records in place, at any depth. Zero and negative numbers stay as they are, and a
 * list such as `LessonDateTime` is walked through, since only numbers are tested by name.
 */
const moveTimes = (value: unknown, by: number): void => {
  if (Array.isArray(value)) for (const element of value) moveTimes(element, by);
  else if (isRecord(value))
    for (const [name, member] of Object.entries(value))
      if (typeof member !== 'number') moveTimes(member, by);
      else if (member > 0 && NAME_OF_A_TIME.test(name)) value[name] = member + by;
};

/** Moves a case into the past, with its chatrooms, messages, lessons, payments and comments. */
export const ageCase = (world: World, CID: number, hours: number): void => {
  const belongings = [...world.transactions, ...world.salaries, ...world.comments].filter(
    (row) => row.CID === CID,
  );
  // The shift is negative, so 1.5 hours moves each time back by 90 minutes.
  moveTimes([caseOf(world, CID), roomsOfCase(world, CID), belongings], -Math.round(hours * HOUR));
};
