import { CaseType } from '@/data/caseKinds';
import { applyDiscountAt, hasFeeDiscount } from '@/data/feeDiscounts';
import {
  ApplicationType,
  type BankAccount,
  type CaseRecord,
  CaseStatus,
  ChargeStatus,
  ConfirmBoxStatus,
  PaymentBoxStatus,
  PostedCaseStatus,
  type RejectReason,
  type TutorApplicationEntry,
} from '@/net/records';
import { DAY } from '@/tools/durations';
import type { Account } from '../seeds/accounts';
import { stamp, userOf, type World } from '../world';
import { addBox, announce, closeBoxes, notify, PAYMENT_BOXES, PROPOSAL_BOXES } from './boxes';
import { releaseReceipts } from './ledger';
import { caseOf, entryOf, findRoom, roomsOfCase } from './lookup';
import { earningsOf, feeOf, lessonCountOf, scholarshipFor, tuitionOf } from './prices';
import { isCourse, isLive, isTeaching, type Room, type Term } from './records';
import { lessonsTaken, settleEarly } from './settlement';

export const setCaseStatus = (world: World, record: CaseRecord, Status: number): void => {
  if (record.Status !== Status) Object.assign(record, { Status, LastUpdate: stamp(world) });
};

export const setEntryType = (world: World, entry: TutorApplicationEntry, Type: number): void => {
  Object.assign(entry, { Type, LastUpdate: stamp(world) });
};

/** The discount on the platform's fee. It is only for tutors who applied: an invitation alone earns none. */
export const applyDiscountOf = (record: CaseRecord, entry: TutorApplicationEntry): number | undefined =>
  entry.isTutorApply && hasFeeDiscount(record)
    ? applyDiscountAt((entry.ApplyDate ?? 0) - record.CreateTime)
    : undefined;

/**
 * Opens a tutor's chatroom, locked at first. One that was closed because the student chose another tutor starts again,
 * and keeps its messages.
 */
export const openRoom = (world: World, record: CaseRecord, entry: TutorApplicationEntry): Room => {
  const { TutorIDList: _entries, ...facts } = record;
  const earlier = findRoom(world, record.ID, entry.TID);
  const time = stamp(world);
  const room: Room = {
    ...structuredClone(facts),
    TID: entry.TID,
    Status: CaseStatus.talking,
    Price: entry.NewPrice ?? entry.Reply?.RequestSalary ?? record.Price,
    CreateTime: time,
    LastUpdate: time,
    isTutorSideLocked: true,
    isTutorApply: entry.isTutorApply,
    isAddComment: false,
    isFixedPrice: true,
    isReopen: earlier && true,
    ApplyDiscount: applyDiscountOf(record, entry),
    TimeChangeCount: 0,
    ChargeStatus: ChargeStatus.notYet,
    LessonDateTime: [],
    messages: earlier?.messages ?? [],
    boxes: earlier?.boxes ?? [],
    StudentLastSeen: earlier?.StudentLastSeen,
    TutorLastSeen: earlier?.TutorLastSeen,
    terms: [],
  };
  world.rooms = [...world.rooms.filter((other) => other !== earlier), room];
  setEntryType(world, entry, ApplicationType.chatting);
  return room;
};

export const unlock = (world: World, room: Room): void => {
  Object.assign(room, { isTutorSideLocked: false, TutorSideUnLockTime: stamp(world) });
};

export const setRoomStatus = (world: World, room: Room, Status: number): void => {
  Object.assign(room, { Status, LastUpdate: stamp(world) });
};

/** Which time is set when a chatroom is closed with this status. */
const CLOSERS = {
  [CaseStatus.cancelledByTutor]: 'RejectTimeTutor',
  [CaseStatus.deletedByTutor]: 'RejectTimeTutor',
  [CaseStatus.cancelledByStudent]: 'RejectTimeStudent',
  [CaseStatus.otherTutorChosen]: 'RejectTimeStudent',
  [CaseStatus.expired]: 'RejectTimeSystem',
} as const;

/** A case looks for a tutor for 30 days. */
export const hasLapsed = ({ CreateTime }: CaseRecord): boolean => Date.now() - CreateTime > 30 * DAY;

/**
 * Opens the case of a chatroom again. Tutors who weren't chosen before are applicants again, but not those who never
 * answered an invitation.
 */
const reopenCase = (world: World, record: CaseRecord): void => {
  setCaseStatus(world, record, hasLapsed(record) ? PostedCaseStatus.expired : PostedCaseStatus.open);
  for (const entry of record.TutorIDList.filter(({ Type }) => Type === ApplicationType.otherTutorChosen))
    if (entry.isTutorApply) setEntryType(world, entry, ApplicationType.applied);
    else if (findRoom(world, record.ID, entry.TID)?.isTutorSideLocked === false)
      setEntryType(world, entry, ApplicationType.accepted);
};

/** Closes a chatroom for any reason, and settles its money. */
export const closeRoom = (
  world: World,
  room: Room,
  Status: keyof typeof CLOSERS,
  reason: RejectReason = '',
): void => {
  const record = caseOf(world, room.ID);
  // Lessons with a premium tutor were booked, not posted, so they look for nobody else.
  if (isTeaching(room) && room.CaseType === CaseType.premiumTutor)
    setCaseStatus(world, record, PostedCaseStatus.expired);
  else if (isTeaching(room)) reopenCase(world, record);
  for (const term of room.terms)
    if (!term.isSettled) settleEarly(world, room, term, lessonsTaken(room, term));
  releaseReceipts(world, room);
  closeBoxes(room, PROPOSAL_BOXES, ConfirmBoxStatus.refusedBySystem);
  closeBoxes(room, PAYMENT_BOXES, PaymentBoxStatus.roomClosed);
  setRoomStatus(world, room, Status);
  room.RejectReason = reason;
  room[CLOSERS[Status]] = room.LastUpdate;
  const entry = entryOf(record, room.TID);
  if (entry) setEntryType(world, entry, Status);
};

/** Closes a chatroom that the tutor leaves. */
export const leaveRoom = (
  world: World,
  room: Room,
  Status: typeof CaseStatus.cancelledByTutor | typeof CaseStatus.deletedByTutor,
  RejectReason: RejectReason,
): void => {
  closeRoom(world, room, Status, RejectReason);
  addBox(world, room, 'TutorRejectConfirmation', { RejectReason });
  announce(world, room, { Status: CaseStatus.cancelledByTutor, RejectReason }, userOf(world, room.TID));
};

const isWhole = (account?: BankAccount) =>
  Boolean(account?.bankName && account.accountNo && account.fullName);

/** 0 if the tutor of a course has no bank account for the salary yet, else 1. */
export const messageStatusOf = (world: World, room: Room): number =>
  Number(room.CaseType !== CaseType.shortTermCourse || isWhole(userOf(world, room.TID).BankAccount));

const tellOfPayment = (world: World, room: Room, { paid, lessons }: Term): void => {
  closeBoxes(room, PAYMENT_BOXES, PaymentBoxStatus.paid);
  addBox(world, room, 'PaymentSuccessStudent');
  addBox(world, room, messageStatusOf(world, room) ? 'PaymentSuccessTutor' : 'PaymentSuccessTutorBank');
  const scholarship = scholarshipFor(paid, lessons);
  if (scholarship > 0)
    addBox(world, room, 'ScholarshipInfo', {
      Message: `完成 ${lessons} 堂後，你可以領取 $${scholarship} 獎學金。`,
    });
};

/**
 * Matches student and tutor, and starts a term with the agreed lessons. Ordinary cases have no payment. The chatrooms
 * of other tutors are closed.
 */
export const match = (
  world: World,
  room: Room,
  payment?: Pick<Term, 'paid' | 'TransactionID'>,
  by?: Account,
): void => {
  const term: Term = {
    lessons: lessonCountOf(room),
    matchTime: stamp(world),
    tuition: tuitionOf(room),
    paid: 0,
    feeOwed: isCourse(room) ? 0 : feeOf(room),
    earnings: isCourse(room) ? earningsOf(room, userOf(world, room.TID).profile.TotalLessonNum ?? 0) : [],
    isSettled: false,
    ...payment,
  };
  room.terms.push(term);
  releaseReceipts(world, room);
  setRoomStatus(world, room, CaseStatus.matched);
  setCaseStatus(world, caseOf(world, room.ID), PostedCaseStatus.matched);
  if (payment) {
    room.StudentPaymentTime = room.LastUpdate;
    tellOfPayment(world, room, term);
  } else addBox(world, room, 'SecondConfirm');
  addBox(world, room, 'AfterConfirm');
  announce(world, room, { Status: CaseStatus.matched, MessageStatus: messageStatusOf(world, room) }, by);
  for (const rival of roomsOfCase(world, room.ID).filter((other) => other !== room && isLive(other))) {
    closeRoom(world, rival, CaseStatus.otherTutorChosen);
    notify(world, rival, '學生已選擇另一位導師，此對話已結束。', userOf(world, room.SID));
  }
  for (const entry of caseOf(world, room.ID).TutorIDList)
    if (entry.Type < ApplicationType.chatting) setEntryType(world, entry, ApplicationType.otherTutorChosen);
};
