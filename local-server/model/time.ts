import { CaseType } from '@/data/caseKinds';
import { settlementTime } from '@/data/settlement';
import { CaseStatus, PaymentBoxStatus, PostedCaseStatus } from '@/net/records';
import { DAY, HOUR } from '@/tools/durations';
import { isRecord } from '../fields';
import type { World } from '../world';
import { askForNewTime, giveTimeToAgree, hasLessonAhead, lapseRenewal } from './agreements';
import { addBox, closeBoxes, notify, PAYMENT_BOXES, refresh } from './boxes';
import { showDelayed } from './cases';
import { lapseCoupons } from './coupons';
import { lapseRegistrations } from './courses';
import { receiptsFor } from './ledger';
import { caseOf, roomsOfCase } from './lookup';
import {
  isArranging,
  isCourse,
  isLive,
  isTeaching,
  lessonsOfTerm,
  lessonsOfTerms,
  type Room,
} from './records';
import { CASE_LASTS, closeRoom, setCaseStatus } from './rooms';
import { offerScholarship, settle, takeFees } from './settlement';
import { endBans } from './standing';

/** The last time that something happened to a renewal, or the last lesson that is already paid, if that is later. */
const lastStepOfRenewal = (room: Room): number =>
  Math.max(room.LastUpdate, ...lessonsOfTerms(room).map(({ Time }) => Time));

/**
 * A chatroom closes three days and half a minute after the midnight (UTC) that follows its opening. A renewal ends as
 * long after its last step.
 */
const closingTime = (room: Room): number => {
  const days = isTeaching(room)
    ? Math.floor(lastStepOfRenewal(room) / DAY)
    : Math.floor(room.CreateTime / DAY) + (room.ExtendDay ?? 0);
  return (days + 4) * DAY + 30_000;
};

const closeUnpaid = (world: World, room: Room): void => {
  closeBoxes(room, PAYMENT_BOXES, PaymentBoxStatus.expired);
  closeRoom(world, room, CaseStatus.expired);
  addBox(world, room, 'PaymentExpiredStudent');
  addBox(world, room, 'PaymentExpiredTutor');
  notify(world, room, '付款限期已過，此對話已結束。');
};

const endTimeToPay = (world: World, room: Room): void => {
  const hasReceipt = receiptsFor(world, room).length > 0;
  // If the first lesson was less than a day away, the student had less time to pay, so both can still agree on a new
  // time.
  const isCutShort = room.PaymentDeadline === room.FirstLessonTime && !isTeaching(room);
  if (hasReceipt ? !hasLessonAhead(room) : isCutShort) askForNewTime(world, room, room.FirstLessonTime);
  else if (hasReceipt) return;
  else if (isTeaching(room)) lapseRenewal(world, room, '付款限期已過，續課已取消，本期課堂維持不變。');
  else closeUnpaid(world, room);
};

const endForgotten = (world: World, room: Room): void => {
  if (isTeaching(room)) lapseRenewal(world, room, '雙方未有在限期前確認新一期課堂，續課已取消。');
  else {
    closeRoom(world, room, CaseStatus.expired);
    notify(world, room, '雙方未有在限期前確認課堂，此對話已結束。');
  }
};

const closeOverdue = (world: World, room: Room, time: number): void => {
  if (room.Status === CaseStatus.awaitingPayment && time > (room.PaymentDeadline ?? time))
    endTimeToPay(world, room);
  if (!isArranging(room) || time <= closingTime(room)) return;
  if (receiptsFor(world, room).length > 0) giveTimeToAgree(world, room);
  else endForgotten(world, room);
};

const askForSignatures = (world: World, room: Room, time: number): void => {
  for (const term of room.terms) {
    const lessons = lessonsOfTerm(room, term);
    const mayRenew = room.CaseType === CaseType.shortTermCourse && lessons === room.LessonDateTime;
    const begun = lessons.filter(({ Time, isShowConfirmation }) => Time <= time && !isShowConfirmation);
    for (const lesson of begun) {
      lesson.isShowConfirmation = true;
      addBox(world, room, 'LessonConfirmation', { LessonTime: lesson.Time });
      if (mayRenew && lesson === lessons.at(-2)) addBox(world, room, 'ReissuanceCourse');
    }
    if (begun.length > 0) refresh(world, room);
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
  takeFees(world, due);
  for (const room of due) refresh(world, room);
  for (const room of world.rooms.filter(isTeaching))
    for (const term of room.terms) if (offerScholarship(world, room, term)) refresh(world, room);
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
  for (const record of world.cases) {
    const isOld = record.Status === PostedCaseStatus.open && time - record.CreateTime > CASE_LASTS;
    if (isOld && !roomsOfCase(world, record.ID).some(isLive))
      setCaseStatus(world, record, PostedCaseStatus.expired);
  }
};

const NAME_OF_A_TIME = /(Time|Date|Deadline|LastSeen|LastUpdate)$|^RejectTime/;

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
  moveTimes([caseOf(world, CID), roomsOfCase(world, CID), belongings], -Math.round(hours * HOUR));
};
