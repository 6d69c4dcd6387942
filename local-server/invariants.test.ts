/*
 * Sends long runs of random requests to a seeded world and checks after each round that its
 * records still agree with each other. `movesIn` lists requests for one chatroom, possible or not,
 * and the test picks from them, so both accepted and refused ones occur. A refused request must
 * leave the state as it was. The checks then compare rooms with cases, wallets with their rows,
 * and unread counts with what the app's own list functions show. All choices come from one seeded
 * chooser, so adding or removing a draw changes everything that follows it.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { CaseType } from '@/data/caseKinds';
import { newsOf, type RoomIds } from '@/marketplace/case/chat/lastMessage';
import type { AppliedCase, CaseRecord, MatchCaseRecord, UnreadMsgEntry } from '@/net/records';
import { classifyTutorDetail, closedRooms as closedForStudent } from '@/pages/applications/chatlist/grouping';
import { isVisibleApplicant } from '@/pages/applications/requestRules';
import { applicationRow, isListed, statusOf } from '@/pages/apply/list/applicationRows';
import {
  arrangeRooms,
  closedRooms as closedForTutor,
  hasUnseenElsewhere,
} from '@/pages/chatlists/list/roomOrder';
import { DAY } from '@/tools/durations';
import { REFUND_BY_STAFF } from './codes';
import type { Fields } from './fields';
import { holdsOf, isWaiting, sumOf } from './model/ledger';
import { entryOf, roomsOfCase, roomsOfUser } from './model/lookup';
import { receiptArrived } from './model/payments';
import { isCourse, isLive, isTeaching, type Room } from './model/records';
import { runDueRules } from './model/time';
import type { Scene, Service } from './scene';
import { seededWorld, stateOf } from './testing';
import type { World } from './world';

const STUDENTS = [1001, 1002];
const TUTORS = [2001, 2005, 2006];
const GRANTED_SCHOLARSHIP = 100;

type Choose = <Choice>(choices: readonly Choice[]) => Choice;

/** Makes random choices. The same seed gives the same ones, so that a failure can be repeated. */
const chooserOf = (seed: number): Choose => {
  // The seed must not be 0, as the state would then stay 0 and the first choice would win each
  // time. For seed 11 the first state is 11 * 48271 = 530981, which picks index 2 of three
  // choices. The products stay below 2^53, so they are exact.
  let state = seed;
  return (choices) => {
    state = (state * 48_271) % 2_147_483_647;
    return choices[state % choices.length] as (typeof choices)[number];
  };
};

type Move = [by: number, Service, Fields?];

/** All requests about a chatroom, possible or not in its present state. */
const movesIn = (room: Room, any: Choose): Move[] => {
  const { ID: CID, SID, TID } = room;
  const either = any([SID, TID]);
  // One time per lesson, on the coming days, for four lessons at most.
  const LessonDateTime = [1, 2, 3, 4]
    .slice(0, room.NumOfClass)
    .map((day) => ({ Time: Date.now() + day * DAY }));
  // Both parties' confirmations with the same status, so that either can come first or out of
  // turn.
  const confirm = (Status: number): Move[] => [
    [SID, 'case/studentConfirmMCase', { Status }],
    [TID, 'case/tutorConfirmMCase', { Status, CouponDetail: any([null, null, { Code: 'TUTOR100' }]) }],
  ];
  // The discounts are drawn anew for each payment, so the amount often doesn't fit the price, and
  // the service has to cope with that.
  const pay = (Platform: string, Amount: number): Move => {
    const discounts = { Scholarship: any([0, 0, 40]), CouponCode: any([null, null, 'WELCOME50']) };
    return [
      SID,
      'wallet/addStudentTransaction',
      { Detail: { Action: 'DP', Token: 't', CID, TID, Platform, Amount, ...discounts } },
    ];
  };
  // Requests that can end a match. Only one of these seven goes into the list below, which has 18
  // moves, so a room usually lives long enough for the others to matter.
  const ending: Move[] = [
    [
      SID,
      'case/studentRejectCase',
      { LessonCompleted: any([undefined, 0, 1, 9]), HasComplain: any([true, false]) },
    ],
    [TID, 'case/tutorRejectCase'],
    [TID, 'case/tutorReply', { Type: 201 }],
    [SID, 'case/studentDeleteCase'],
    [SID, 'case/studentRejectTutor', { TID: any(TUTORS) }],
    ...confirm(0),
  ];
  const other = any(TUTORS);
  return [
    any(ending),
    [other, 'case/tutorApply', { TID: other, IsTutorOpenChat: any([true, false]) }],
    [SID, any<Service>(['case/addTutorIDList', 'case/caseMatch']), { TID: other }],
    [TID, 'case/tutorUnlockMatchCase'],
    [either, 'case/updateMatchCase', { Price: any([133, 250, -1]), LessonDateTime }],
    ...[any([1, 2]), 3, any([3, 99])].flatMap(confirm),
    pay('CreditCard', any([400, 1500])),
    pay(any(['FPS', 'FPS', 'AliPayBusiness']), any([100, 750, 1500])),
    pay('Scholarship', 0),
    [
      TID,
      'case/tutorTakeAttendance',
      { LessonTime: room.boxes.find((box) => box.LessonTime && box.Status === 0)?.LessonTime },
    ],
    [either, 'wallet/continueTuition', { NumOfClass: 4 }],
    [SID, 'wallet/redeemScholarship', { MsgID: room.boxes.findLast(({ scholarship }) => scholarship)?._id }],
    [
      either,
      either === SID ? 'wallet/addStudentTransaction' : 'wallet/addTransaction',
      {
        Detail: { Action: any(['DP', 'WD']), Platform: 'FPS', bankID: '1', Amount: any([300, 900]) },
      },
    ],
  ];
};

/** When a course has ended, the money for each lesson is either the tutor's or in a refund. */
const checkMoneyOf = (world: World, room: Room) => {
  // Only a course with a single term is checked, as `paid` and `lessons` are those of one term and
  // the sums below would mix several.
  const [term, ...renewals] = room.terms;
  if (!term || renewals.length > 0) return;
  const isOfRoom = ({ CID, TID }: { CID?: number | null; TID?: number }) =>
    CID === room.ID && TID === room.TID;
  // Refunds count whatever their status, so one that is still open is part of the sum too.
  const refunds = world.transactions.filter((row) => isOfRoom(row) && row.Action === 'RF');
  const taught = sumOf(world.salaries.filter(isOfRoom).map(({ LessonFinished = 0 }) => LessonFinished));
  const returned = sumOf(refunds.map(({ Amount }) => Amount));
  // With 1000 paid for four lessons and one of them taught, 250 is the tutor's share and 750 must
  // be in refunds. The precision of 1 allows a difference below 0.05 for rounding.
  expect(returned + (term.paid * taught) / term.lessons, `money of ${room.ID}`).toBeCloseTo(term.paid, 1);
};

const checkRooms = (world: World) => {
  for (const record of world.cases.filter(({ SID }) => STUDENTS.includes(SID))) {
    const rooms = roomsOfCase(world, record.ID);
    // A case has at most one room that is being taught, and its status is 99 exactly while there
    // is one.
    expect(rooms.filter(isTeaching).length).toBeLessThan(2);
    expect(record.Status === 99).toBe(rooms.some(isTeaching));
    const inRoom = record.TutorIDList.filter(({ Type }) => Type === 99);
    // The entries of type 99 must be those of the live rooms, no more and no fewer. Sets are
    // compared because the order doesn't matter.
    expect(new Set(inRoom)).toEqual(new Set(rooms.filter(isLive).map(({ TID }) => entryOf(record, TID))));
  }
  for (const room of world.rooms) {
    // Only rows with status 1 count as booked, so payments that are still open don't disturb the
    // comparisons below.
    const booked = (userId: number, action: string) =>
      world.transactions.filter(
        (row) =>
          row.userId === userId &&
          row.CID === room.ID &&
          row.TID === room.TID &&
          row.Action === action &&
          row.Status === 1,
      );
    const paid = booked(room.SID, 'CM');
    const settled = room.terms.filter(({ isSettled }) => isSettled);
    const salaries = world.salaries.filter(({ CID, TID }) => CID === room.ID && TID === room.TID);
    // The student is charged once per term, also after a renewal, but not at all for case type 0.
    expect(paid.length).toBe(room.CaseType === 0 ? 0 : room.terms.length);
    // A term may bring the tutor at most one row of each kind, and only once it is settled. A
    // second row would mean that it was settled twice.
    expect(booked(room.TID, 'CE').length).toBeLessThanOrEqual(settled.length);
    expect(booked(room.TID, 'CM').length).toBeLessThanOrEqual(settled.length);
    // A room can't close with a term unsettled, as that money would belong to nobody.
    expect(isLive(room) || settled.length === room.terms.length).toBe(true);
    if (!isLive(room) && isCourse(room)) checkMoneyOf(world, room);
    const lessonsSettled = sumOf(settled.map(({ lessons }) => lessons));
    expect(sumOf(salaries.map(({ LessonFinished = 0 }) => LessonFinished))).toBeLessThanOrEqual(
      lessonsSettled,
    );
    // A student can't get back more than was charged for this room.
    expect(sumOf(booked(room.SID, 'RF').map(({ Amount }) => Amount))).toBeLessThanOrEqual(
      sumOf(paid.map(({ Amount }) => Amount)),
    );
  }
};

const checkWallets = ({ world, scene }: ReturnType<typeof seededWorld>) => {
  for (const ID of [...STUDENTS, ...TUTORS]) {
    const { account, wallet } = scene.as(ID);
    const { balance, held, rows } = wallet();
    const total = (actions: string[], Status: number) =>
      sumOf(
        rows
          .filter((row) => actions.includes(row.Action) && row.Status === Status)
          .map(({ Amount }) => Amount),
      );
    // The balance must follow from the rows alone. A withdrawal counts from the moment it is asked
    // for (status 0), a deposit only at status 1: a deposit of 900 and an open withdrawal of 300
    // leave 600.
    expect(balance).toBeCloseTo(total(['DP', 'RF', 'CE'], 1) - total(['CM', 'WD'], 1) - total(['WD'], 0));
    // A student's holds must be covered by the balance. A tutor's may exceed it, so there only a
    // negative balance is wrong.
    expect(balance).toBeGreaterThanOrEqual(STUDENTS.includes(ID) ? held : 0);
    const rooms = roomsOfUser(world, account);
    // A tutor may have a hold for a room with a term until its `ChargeStatus` is 1, a student only
    // while a payment for the room is waiting and its status is at most 3. A hold for any other
    // room would lock money for good.
    const mayHold = (room: Room) =>
      ID === room.TID
        ? room.terms.length > 0 && room.ChargeStatus !== 1
        : room.Status <= 3 && rows.some((row) => row.CID === room.ID && isWaiting(row));
    for (const { CID } of holdsOf(world, account))
      expect(rooms.filter(mayHold).map((room) => room.ID)).toContain(CID);

    const charges = rows.filter(({ Action }) => Action === 'CM');
    // Coupons and scholarships are checked for students only.
    if (TUTORS.includes(ID)) continue;
    const couponsSpent = charges.filter(({ CouponPrice }) => CouponPrice);
    // Each coupon marked as used must show up in exactly one charge, so a failed payment can't use
    // one up.
    expect(couponsSpent.length).toBe(account.Coupon.filter(({ Status }) => Status === 1).length);
    // The status acts as a factor: a box with status 0 adds nothing, one with status 1 its whole
    // scholarship.
    const collected = rooms
      .flatMap(({ boxes }) => boxes)
      .map(({ Status, scholarship = 0 }) => Status * scholarship);
    const spent = charges.map(({ ScholarshipApplied = 0 }) => ScholarshipApplied);
    const { ScholarShip, ScholarShipUsed } = account;
    // Spending only moves scholarship from one field to the other, so their sum is the grant plus
    // what was collected: after collecting 15 it is 115, however much is spent.
    expect(ScholarShip + ScholarShipUsed).toBeCloseTo(GRANTED_SCHOLARSHIP + sumOf(collected));
    expect(ScholarShipUsed).toBeLessThanOrEqual(sumOf(spent));
    expect(account.ScholarShip).toBeGreaterThanOrEqual(0);
  }
};

/** Every message that a badge counts is in a list, and so is every application or invitation that it tells of. */
const checkNews = (scene: Scene) => {
  for (const ID of [...STUDENTS, ...TUTORS]) {
    const isStudent = STUDENTS.includes(ID);
    const read = <Row>(service: Service, fields?: Fields) =>
      scene.as(ID).does(service, fields).resMsg as Row[];
    const unread = read<UnreadMsgEntry>('chat/unreadMsg');
    const rooms = read<MatchCaseRecord>(`case/get${isStudent ? 'Student' : 'Tutor'}ChatroomList`);
    // A room without news counts as 0, so the counts can be summed and also serve as conditions.
    const countIn = (room: RoomIds) => newsOf(room, unread)?.count ?? 0;
    const { groups, hasClosedUnread } = classifyTutorDetail(rooms, unread);
    const { open } = arrangeRooms(rooms, unread);
    const lists = isStudent
      ? { open: [...groups.values()].flat(), closed: closedForStudent(rooms), hasDot: hasClosedUnread }
      : { open, closed: closedForTutor(rooms, unread), hasDot: hasUnseenElsewhere(open, unread) };
    // A set, so that a room found in both lists is counted once.
    const listed = new Set<RoomIds>([...lists.open, ...lists.closed]);
    expect(sumOf([...listed].map(countIn)), `unread messages of ${ID}`).toBe(unread[0]?.totalUnreadMsg ?? 0);
    // The dot must show exactly when a closed chatroom has unread messages, or the user would miss
    // them or search in vain.
    expect(lists.hasDot, `dot of the closed chatrooms of ${ID}`).toBe(lists.closed.some(countIn));

    const news = new Set(read<{ ID: number }>('case/getApplyList').map((row) => row.ID));
    const requests = isStudent
      ? read<CaseRecord>('case/getStudentCaseList').filter(({ TutorIDList }) =>
          TutorIDList.some(isVisibleApplicant),
        )
      : read<AppliedCase>('case/getTutorApplicationList', { MaxTime: Number.MAX_SAFE_INTEGER })
          .map(applicationRow)
          .filter((row) => isListed(row) && statusOf(row) === 'replynow');
    const told = requests.map((row) => row.ID);
    // A student's list may also hold applications already seen, so it only has to contain the
    // news. For a tutor both must match exactly.
    if (isStudent) expect(told).toEqual(expect.arrayContaining([...news]));
    else expect(new Set(told), `invitations to ${ID}`).toEqual(news);
  }
};

/** Without the seeded crowd, which isn't needed here and would make each comparison slower. */
const quietWorld = () => {
  const seeded = seededWorld();
  const { world } = seeded;
  // The world is changed in place, so that `scene` goes on working with the same one.
  Object.assign(world, { comments: [], cases: world.cases.filter(({ SID }) => STUDENTS.includes(SID)) });
  return seeded;
};

// Only `Date` is faked, so real timers still run. The fixed start time makes a seed give the same
// run on any day.
beforeEach(() => void vi.useFakeTimers({ now: Date.UTC(2027, 2, 1, 4), toFake: ['Date'] }));
afterEach(() => vi.useRealTimers());

/** A course with three of four lessons signed, of which the student may count fewer. */
const signedCourse = (scene: Scene, SID: number): Room => {
  const { ids, tutor, record } = scene.roomAt('matched', { SID, CaseType: CaseType.shortTermCourse });
  scene.staff.age({ CID: ids.CID, hours: 17 * 24 });
  tutor.signs();
  return record();
};

it.each([11, 222, 3333])('keeps rooms, money and badges sound through any requests (seed %i)', (seed) => {
  const seeded = quietWorld();
  const { world, scene } = seeded;
  const any = chooserOf(seed);
  for (const ID of STUDENTS) scene.staff.grant({ ID, scholarship: GRANTED_SCHOLARSHIP });
  const termCount = () => world.rooms.flatMap(({ terms }) => terms).length;
  // Rounds 0, 8, 16, 24 and 32 each start with a `signedCourse`, which brings a term of its own.
  // These five are left out of the final count.
  const termsGiven = termCount() + 5;

  for (let round = 0; round < 40; round++) {
    if (round % 3 === 0)
      scene.roomAt(any(['talking', 'tutorProposed', 'accepted'] as const), {
        SID: any(STUDENTS),
        CaseType: any([0, 1, 1, 2, 4, 5, 8] as const),
      });
    // Mostly one of the four newest live rooms, so that requests build on each other. The last
    // choice can be any room, so closed ones get requests too.
    const room =
      round % 8 === 0
        ? signedCourse(scene, any(STUDENTS))
        : any([...world.rooms.filter(isLive).slice(-4), any(world.rooms)]);
    let before = stateOf(world);
    for (let step = 0; step < 20; step++) {
      // The moves are built anew for each step, as they depend on the room's present boxes.
      const [party, service, fields] = any(movesIn(room, any));
      // One time in five a random user sends the request, who is often not a party to the room.
      const by = any([party, party, party, party, any([...STUDENTS, ...TUTORS])]);
      const { resCode } = scene.as(by).ask(service, { CID: room.ID, TID: room.TID, ...fields });
      if ([1, REFUND_BY_STAFF].includes(resCode)) {
        // Rules that are due run before the new snapshot, so that their changes aren't blamed on
        // the next request if it is refused.
        runDueRules(world);
        before = stateOf(world);
      } else expect(stateOf(world) === before, `${service} was refused, yet wrote`).toBe(true);
    }
    // A quick match has no chatroom until the tutor accepts it.
    for (const by of room.CaseType === CaseType.quickMatch ? [] : [room.SID, room.TID]) {
      scene.as(by).ask('chat/addChatMessage', { CID: room.ID, TID: room.TID, Message: '你好' });
      // Messages are read only in every fifth round, so unread ones pile up for `checkNews`.
      if (round % 5 === 0) scene.as(by).does('chat/updateLastSeenMsg', { CID: room.ID, TID: room.TID });
    }
    const TID = any(TUTORS);
    scene.as(TID).ask('case/tutorApply', { CID: room.ID });
    if (any([true, false])) scene.as(room.SID).ask('case/caseMatch', { CID: room.ID, TID });
    if (any([true, false])) scene.as(TID).ask('case/tutorReply', { CID: room.ID, Type: 201 });
    checkNews(scene);
    // The list is taken before the receipts arrive, and the wallets are checked in between, while
    // staff have yet to decide. Staff then decide on just one payment.
    const waiting = world.transactions.filter(isWaiting);
    for (const { ID } of waiting) receiptArrived(world, ID);
    checkWallets(seeded);
    if (waiting.length > 0)
      scene.staff.transaction({ ID: any(waiting).ID, Status: any([1, 1, 101] as const) });
    // A room that is being taught ages by days, so that lessons pass. Others mostly stand still,
    // or they would run out of time before a match.
    scene.staff.age({ CID: room.ID, hours: isTeaching(room) ? any([30, 120, 240]) : any([0, 0, 0, 30]) });
    checkRooms(world);
    checkWallets(seeded);
    checkNews(scene);
  }
  expect(world.faults).toEqual([]);
  // Guards the test itself: with fewer than four matches by chance, the checks on money would have
  // had little to look at.
  expect(termCount() - termsGiven, 'matches among the random requests').toBeGreaterThan(3);
});
