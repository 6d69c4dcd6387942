import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { CaseType } from '@/data/caseKinds';
import { isClosed } from '@/marketplace/case/caseRules';
import { newsOf, type RoomIds } from '@/marketplace/case/chat/lastMessage';
import {
  type AppliedCase,
  BoxStatus,
  type CaseRecord,
  CaseStatus,
  type MatchCaseRecord,
  type UnreadMsgEntry,
} from '@/net/records';
import { classifyTutorDetail, closedRooms as closedForStudent } from '@/pages/applications/chatlist/grouping';
import { isVisibleApplicant } from '@/pages/applications/requestRules';
import { applicationRow, isListed, statusOf } from '@/pages/apply/list/applicationRows';
import {
  arrangeRooms,
  closedRooms as closedForTutor,
  hasUnseenElsewhere,
} from '@/pages/chatlists/list/roomOrder';
import { isRenewedFirst } from '@/pages/chatroom/model/caseTypeRules';
import { readHistory } from '@/pages/chatroom/model/history';
import type { ChatroomMessage } from '@/pages/chatroom/model/items';
import { getMoreOption } from '@/pages/chatroom/model/moreMenu';
import { pendingBox } from '@/pages/chatroom/model/roomState';
import { DAY, HOUR } from '@/tools/durations';
import { REFUND_BY_STAFF } from './codes';
import type { Fields } from './fields';
import { balanceOf, holdsOf, isWaiting, sumOf } from './model/ledger';
import { entryOf, roomRecord, roomsOfCase, roomsOfUser } from './model/lookup';
import { receiptArrived } from './model/payments';
import { isCourse, isLive, isTeaching, lessonsOfTerm, type Room } from './model/records';
import { runDueRules } from './model/time';
import { type Scene, type Service, sceneOf } from './scene';
import { copyOf, seededWorld, stateOf } from './testing';
import { userOf, type World } from './world';

const STUDENTS = [1001, 1002];
const TUTORS = [2001, 2005, 2006];
const GRANTED_SCHOLARSHIP = 100;

type Choose = <Choice>(choices: readonly Choice[]) => Choice;

/** Makes random choices. The same seed gives the same ones, so that a failure can be repeated. */
const chooserOf = (seed: number): Choose => {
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
  const LessonDateTime = [1, 2, 3, 4]
    .slice(0, room.NumOfClass)
    .map((day) => ({ Time: Date.now() + day * DAY }));
  const confirm = (Status: number): Move[] => [
    [SID, 'case/studentConfirmMCase', { Status }],
    [TID, 'case/tutorConfirmMCase', { Status, CouponDetail: any([null, null, { Code: 'TUTOR100' }]) }],
  ];
  const pay = (Platform: string, Amount: number): Move => {
    const discounts = { Scholarship: any([0, 0, 40]), CouponCode: any([null, null, 'WELCOME50']) };
    return [
      SID,
      'wallet/addStudentTransaction',
      { Detail: { Action: 'DP', Token: 't', CID, TID, Platform, Amount, ...discounts } },
    ];
  };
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

/**
 * When a course has ended, the tutor has been paid for each lesson that had begun or that the student counted, or staff
 * decide about it. For all others the student has the money back.
 */
const checkLessonsOf = (world: World, room: Room) => {
  const counted = room.boxes.find(({ Type }) => Type === 'LessonAbort')?.LessonCompleted ?? 0;
  const held = room.terms.map((term) => {
    const begun = lessonsOfTerm(room, term).filter(({ Time }) => Time <= room.LastUpdate).length;
    return term === room.terms.at(-1) ? Math.max(begun, counted) : begun;
  });
  const isOfRoom = ({ CID, TID }: { CID?: number | null; TID?: number }) =>
    CID === room.ID && TID === room.TID;
  const refunds = world.transactions.filter((row) => isOfRoom(row) && row.Action === 'RF');
  const disputed = refunds.filter(({ dispute, Status }) => dispute && Status !== 101);
  const claims = [...world.salaries.filter(isOfRoom), ...disputed.map(({ dispute }) => dispute?.salary)];
  expect(sumOf(claims.map((claim) => claim?.LessonFinished ?? 0)), `lessons of ${room.ID}`).toBe(sumOf(held));
  const unpaid = room.terms.map(({ paid, lessons }, place) => paid * (1 - (held[place] ?? 0) / lessons));
  const returned = refunds.filter(({ dispute }) => !dispute).map(({ Amount }) => Amount);
  expect(sumOf(returned), `refunds of ${room.ID}`).toBeCloseTo(sumOf(unpaid), 1);
};

const checkRooms = (world: World) => {
  for (const record of world.cases.filter(({ SID }) => STUDENTS.includes(SID))) {
    const rooms = roomsOfCase(world, record.ID);
    expect(rooms.filter((room) => room.Status === 3 || isTeaching(room)).length).toBeLessThan(2);
    expect(record.Status === 99).toBe(rooms.some(isTeaching));
    const inRoom = record.TutorIDList.filter(({ Type }) => Type === 99);
    expect(new Set(inRoom)).toEqual(new Set(rooms.filter(isLive).map(({ TID }) => entryOf(record, TID))));
  }
  for (const room of world.rooms) {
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
    expect(paid.length).toBe(room.CaseType === 0 ? 0 : room.terms.length);
    expect(booked(room.TID, 'CE').length).toBeLessThanOrEqual(settled.length);
    expect(booked(room.TID, 'CM').length).toBeLessThanOrEqual(settled.length);
    expect(isLive(room) || settled.length === room.terms.length).toBe(true);
    if (!isLive(room) && isCourse(room)) checkLessonsOf(world, room);
    const lessonsSettled = sumOf(settled.map(({ lessons }) => lessons));
    expect(sumOf(salaries.map(({ LessonFinished = 0 }) => LessonFinished))).toBeLessThanOrEqual(
      lessonsSettled,
    );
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
    expect(balance).toBeCloseTo(total(['DP', 'RF', 'CE'], 1) - total(['CM', 'WD'], 1) - total(['WD'], 0));
    expect(balance).toBeGreaterThanOrEqual(STUDENTS.includes(ID) ? held : 0);
    const rooms = roomsOfUser(world, account);
    const mayHold = (room: Room) =>
      ID === room.TID
        ? room.terms.length > 0 && room.ChargeStatus !== 1
        : room.Status <= 3 && rows.some((row) => row.CID === room.ID && isWaiting(row));
    for (const { CID } of holdsOf(world, account))
      expect(rooms.filter(mayHold).map((room) => room.ID)).toContain(CID);

    const charges = rows.filter(({ Action }) => Action === 'CM');
    const couponsSpent = TUTORS.includes(ID)
      ? rooms.filter(
          ({ terms, CouponDetail, CaseType }) => terms.length > 0 && CouponDetail && CaseType !== 1,
        )
      : charges.filter(({ couponSpent }) => couponSpent);
    expect(couponsSpent.length).toBe(account.Coupon.filter(({ Status }) => Status === 1).length);
    if (TUTORS.includes(ID)) continue;
    const collected = rooms
      .flatMap(({ boxes }) => boxes)
      .map(({ Status, scholarship = 0 }) => Status * scholarship);
    const spent = charges.map(({ ScholarshipApplied = 0 }) => ScholarshipApplied);
    const { ScholarShip, ScholarShipUsed } = account;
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
    const countIn = (room: RoomIds) => newsOf(room, unread)?.count ?? 0;
    const { groups, hasClosedUnread } = classifyTutorDetail(rooms, unread);
    const { open } = arrangeRooms(rooms, unread);
    const lists = isStudent
      ? { open: [...groups.values()].flat(), closed: closedForStudent(rooms), hasDot: hasClosedUnread }
      : { open, closed: closedForTutor(rooms, unread), hasDot: hasUnseenElsewhere(open, unread) };
    const listed = new Set<RoomIds>([...lists.open, ...lists.closed]);
    expect(sumOf([...listed].map(countIn)), `unread messages of ${ID}`).toBe(unread[0]?.totalUnreadMsg ?? 0);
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
    if (isStudent) expect(told).toEqual(expect.arrayContaining([...news]));
    else expect(new Set(told), `invitations to ${ID}`).toEqual(news);
  }
};

/** Without the seeded crowd, which isn't needed here and would make each comparison slower. */
const quietWorld = () => {
  const seeded = seededWorld();
  const { world } = seeded;
  Object.assign(world, { comments: [], cases: world.cases.filter(({ SID }) => STUDENTS.includes(SID)) });
  return seeded;
};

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
  const termsGiven = termCount() + 5;

  for (let round = 0; round < 40; round++) {
    if (round % 3 === 0)
      scene.roomAt(any(['talking', 'tutorProposed', 'accepted'] as const), {
        SID: any(STUDENTS),
        CaseType: any([0, 1, 1, 2, 4, 5, 8] as const),
      });
    const room =
      round % 8 === 0
        ? signedCourse(scene, any(STUDENTS))
        : any([...world.rooms.filter(isLive).slice(-4), any(world.rooms)]);
    let before = stateOf(world);
    for (let step = 0; step < 20; step++) {
      const [party, service, fields] = any(movesIn(room, any));
      const by = any([party, party, party, party, any([...STUDENTS, ...TUTORS])]);
      const { resCode } = scene.as(by).ask(service, { CID: room.ID, TID: room.TID, ...fields });
      const after = stateOf(world);
      expect(
        [1, REFUND_BY_STAFF].includes(resCode) || after === before,
        `${service} was refused, yet wrote`,
      ).toBe(true);
      before = after;
    }
    // A quick match has no chatroom until the tutor accepts it.
    for (const by of room.CaseType === CaseType.quickMatch ? [] : [room.SID, room.TID]) {
      scene.as(by).ask('chat/addChatMessage', { CID: room.ID, TID: room.TID, Message: '你好' });
      if (round % 5 === 0) scene.as(by).does('chat/updateLastSeenMsg', { CID: room.ID, TID: room.TID });
    }
    const TID = any(TUTORS);
    scene.as(TID).ask('case/tutorApply', { CID: room.ID });
    if (any([true, false])) scene.as(room.SID).ask('case/caseMatch', { CID: room.ID, TID });
    if (any([true, false])) scene.as(TID).ask('case/tutorReply', { CID: room.ID, Type: 201 });
    checkNews(scene);
    const waiting = world.transactions.filter(isWaiting);
    for (const { ID } of waiting) receiptArrived(world, ID);
    checkWallets(seeded);
    if (waiting.length > 0)
      scene.staff.transaction({ ID: any(waiting).ID, Status: any([1, 1, 101] as const) });
    scene.staff.age({ CID: room.ID, hours: isTeaching(room) ? any([30, 120, 240]) : any([0, 0, 0, 30]) });
    checkRooms(world);
    checkWallets(seeded);
    checkNews(scene);
  }
  expect(world.faults).toEqual([]);
  expect(termCount() - termsGiven, 'matches among the random requests').toBeGreaterThan(3);
});

/** The requests behind the buttons that a chatroom shows to one side, by the app's own rules. */
const buttonsIn = (world: World, room: Room, isTutor: boolean): Move[] => {
  const by = isTutor ? room.TID : room.SID;
  const record = roomRecord(room, userOf(world, by));
  const history = { MessageDetail: room.messages, SystemMessage: room.boxes };
  const { messages } = readHistory(history, { userID: by, isTutor, afterFirstLesson: false });
  const renew: Move = [by, 'wallet/continueTuition', { NumOfClass: 4 }];
  const behind = (item: ChatroomMessage): Move | undefined => {
    if (!item.system || item.status !== BoxStatus.open) return undefined;
    const { type, msgID, lessonTime = 0 } = item;
    if (type === 'ScholarshipDistribute') return [by, 'wallet/redeemScholarship', { MsgID: msgID }];
    if (isClosed(record)) return undefined;
    if (type === 'ReissuanceCourse') return renew;
    if (type !== 'LessonConfirmation') return undefined;
    return isRenewedFirst(record, lessonTime)
      ? renew
      : [by, 'case/tutorTakeAttendance', { LessonTime: lessonTime }];
  };
  const menu: Record<string, Move | undefined> = {
    cancelCase: [by, isTutor ? 'case/tutorRejectCase' : 'case/studentRejectCase'],
    extendTime: [by, 'case/updateMatchCase', { ExtendDay: 1 }],
  };
  const takeBack: Move = [by, isTutor ? 'case/tutorConfirmMCase' : 'case/studentConfirmMCase', { Status: 0 }];
  return [
    ...messages.map(behind),
    ...(isClosed(record) ? [] : getMoreOption(record, isTutor, Date.now()).map(({ id }) => menu[id])),
    pendingBox({ caseDetail: record, messages }) && takeBack,
  ].filter((move) => move !== undefined);
};

/** How everything stands, without its times. */
const standings = (world: World) => [
  world.rooms.map(({ ID, TID, Status, ChargeStatus }) => [ID, TID, Status, ChargeStatus].join()),
  world.cases.map(({ ID, Status }) => [ID, Status].join()),
  world.accounts.map((user) => balanceOf(world, user)),
];

it.each([1, 2, 120])('accepts what chatrooms offer, and catches up after a silence (seed %i)', (seed) => {
  const { world, scene } = quietWorld();
  const any = chooserOf(seed * 7919);
  for (let round = 0; round < 12; round++) {
    scene.as(2001).does('account/updateAccount', { tutorOpenApply: true });
    const { ids, record, student, tutor } = scene.roomAt('talking', {
      CaseType: any([0, 1, 1, 3, 5, 8] as const),
    });
    const first = Date.now() + any([9 * HOUR, 2 * DAY]);
    const lessons = [0, 7, 14, 21].map((days) => ({ Time: first + days * DAY }));
    tutor.proposes({ LessonDateTime: lessons.slice(0, record().NumOfClass) });
    if (any([true, true, false])) student.accepts();
    if (record().Status === CaseStatus.awaitingPayment && any([true, true, false])) student.pays();
    for (let step = 0; step < 8; step++) {
      const buttons = [true, false].flatMap((isTutor) => buttonsIn(world, record(), isTutor));
      for (const [by, service, fields] of buttons) {
        const { resCode } = sceneOf(copyOf(world))
          .as(by)
          .ask(service, { ...ids, ...fields });
        expect([1, REFUND_BY_STAFF], `${service} in a room of type ${record().CaseType}`).toContain(resCode);
      }
      if (buttons.length > 0 && any([true, false])) {
        const [by, service, fields] = any(buttons);
        scene.as(by).ask(service, { ...ids, ...fields });
      }

      const asleep = copyOf(world);
      const until = Date.now() + any([9 * HOUR, DAY, 4 * DAY, 7 * DAY]);
      for (; Date.now() < until; runDueRules(world)) vi.setSystemTime(Date.now() + 3 * HOUR);
      runDueRules(asleep);
      expect(standings(asleep)).toEqual(standings(world));
    }
  }
});
