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
import type { Account } from '../seeds/accounts';
import { stamp, userOf, type World } from '../world';
import { addBox, announce, closeBoxes, notify, PAYMENT_BOXES, PROPOSAL_BOXES } from './boxes';
import { usableCoupon } from './coupons';
import { releaseReceipts } from './ledger';
import { caseOf, entryOf, findRoom, roomsOfCase } from './lookup';
import { feeOf, lessonCountOf, paidTermsOf, salaryOf, scholarshipFor, tuitionOf } from './prices';
import { CouponStatus, isCourse, isLive, isTeaching, type Room, type Term } from './records';
import { lessonsTaken, settleEarly } from './settlement';

export const setCaseStatus = (world: World, record: CaseRecord, Status: number): void => {
  if (record.Status !== Status) Object.assign(record, { Status, LastUpdate: stamp(world) });
};

export const setEntryType = (world: World, entry: TutorApplicationEntry, Type: number): void => {
  Object.assign(entry, { Type, LastUpdate: stamp(world) });
};

/** A reduction of the platform's fee is promised to those who apply, not to those who are asked. */
const applyDiscountOf = (record: CaseRecord, entry: TutorApplicationEntry): number | undefined =>
  entry.isTutorApply && hasFeeDiscount(record)
    ? applyDiscountAt((entry.ApplyDate ?? 0) - record.CreateTime)
    : undefined;

/** Opens a tutor's room, locked. One that was lost to a rival starts afresh, but keeps its chat. */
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

/** Which time a closing code writes. */
const CLOSERS = {
  [CaseStatus.cancelledByTutor]: 'RejectTimeTutor',
  [CaseStatus.deletedByTutor]: 'RejectTimeTutor',
  [CaseStatus.cancelledByStudent]: 'RejectTimeStudent',
  [CaseStatus.otherTutorChosen]: 'RejectTimeStudent',
  [CaseStatus.expired]: 'RejectTimeSystem',
} as const;

/** Those who had lost to the tutor are applicants again. Who was invited and never answered is none. */
const reopenCase = (world: World, record: CaseRecord): void => {
  setCaseStatus(world, record, PostedCaseStatus.open);
  for (const entry of record.TutorIDList.filter(({ Type }) => Type === ApplicationType.otherTutorChosen))
    if (entry.isTutorApply) setEntryType(world, entry, ApplicationType.applied);
    else if (findRoom(world, record.ID, entry.TID)?.isTutorSideLocked === false)
      setEntryType(world, entry, ApplicationType.accepted);
};

/** Closes a room for whatever reason, and leaves no money of it unsettled. */
export const closeRoom = (
  world: World,
  room: Room,
  Status: keyof typeof CLOSERS,
  reason: RejectReason = '',
): void => {
  const record = caseOf(world, room.ID);
  if (isTeaching(room)) reopenCase(world, record);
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

const isWhole = (account?: BankAccount) =>
  Boolean(account?.bankName && account.accountNo && account.fullName);

/** 1 unless the tutor of a course has no bank account for the salary. */
export const messageStatusOf = (world: World, room: Room): number =>
  Number(room.CaseType !== CaseType.shortTermCourse || isWhole(userOf(world, room.TID).BankAccount));

/** A coupon that went into another case in the meantime, or has no fee to lower, is dropped. */
const spendTutorCoupon = (world: World, room: Room, tutor: Account): void => {
  const coupon = isCourse(room)
    ? undefined
    : usableCoupon(world, tutor, room.CouponDetail?.Code, room, { CID: room.ID, TID: room.TID });
  if (coupon) coupon.held.Status = CouponStatus.used;
  else room.CouponDetail = undefined;
};

const tellOfPayment = (world: World, room: Room, { paid, lessons }: Term): void => {
  closeBoxes(room, PAYMENT_BOXES, PaymentBoxStatus.paid);
  addBox(world, room, 'PaymentSuccessStudent');
  addBox(world, room, messageStatusOf(world, room) ? 'PaymentSuccessTutor' : 'PaymentSuccessTutorBank');
  addBox(world, room, 'ScholarshipInfo', {
    Message: `完成 ${lessons} 堂後，你可以領取 $${scholarshipFor(paid, lessons)} 獎學金。`,
  });
};

/** Starts a term on the room's agreed lessons, paid or (an ordinary case) not, and sends the rivals away. */
export const match = (
  world: World,
  room: Room,
  payment?: Pick<Term, 'paid' | 'TransactionID'>,
  by?: Account,
): void => {
  const tutor = userOf(world, room.TID);
  spendTutorCoupon(world, room, tutor);
  const term: Term = {
    lessons: lessonCountOf(room),
    matchTime: stamp(world),
    tuition: tuitionOf(room),
    paid: 0,
    feeOwed: isCourse(room) ? 0 : feeOf(room),
    salary: isCourse(room) ? salaryOf(room, tutor.profile.TotalLessonNum ?? 0) : 0,
    terms: { ...paidTermsOf(room), Price: room.TutorPrice ?? room.Price },
    isSettled: false,
    ...payment,
  };
  room.terms.push(term);
  room.beforeRenewal = undefined;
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
