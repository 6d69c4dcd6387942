import { beforeEach, describe, expect, it } from 'vitest';
import { CaseType } from '@/data/caseKinds';
import { DAY, HOUR } from '@/tools/durations';
import { openBoxes } from './model/boxes';
import { receiptArrived } from './model/payments';
import { runDueRules } from './model/time';
import { type Scene, sceneOf } from './scene';
import { copyOf, seededWorld } from './testing';
import type { World } from './world';

let world: World;
let scene: Scene;
beforeEach(() => {
  ({ world, scene } = seededWorld());
});

/** A student with an empty wallet, and a tutor with $300 and no card. */
const PAIR = { SID: 1002, TID: 2005 };

const rowsOf = (ID: number) =>
  scene
    .as(ID)
    .wallet()
    .rows.map(({ Action, Amount, Status }) => `${Action} ${Amount} ${Status}`);
const age = ({ ids: { CID } }: { ids: { CID: number } }, days: number) =>
  scene.staff.age({ CID, hours: days * 24 });

it('charges the terms that were read, less the discounts of both sides', () => {
  scene.staff.grant({ ID: 1002, coupon: 'FIRST85', scholarship: 20 });
  scene.staff.grant({ ID: 2005, coupon: 'TUTOR100' });
  const room = scene.roomAt('talking', PAIR);
  room.tutor.proposes({ Price: 200, CouponDetail: { Code: 'TUTOR100', Price: 599 } });
  room.tutor.does('case/updateMatchCase', { Price: 900 });
  room.student.accepts();
  room.student.pays({ Amount: 535, CouponCode: 'FIRST85', Scholarship: 20 });
  age(room, 10);
  expect(rowsOf(1002)).toEqual(['DP 535 1', 'CM 535 1']);
  expect(rowsOf(2005)).toEqual(['DP 300 1', 'CE 600 1', 'CM 500 1']);
  expect(room.student.account).toMatchObject({ ScholarShip: 0, Coupon: [{ Status: 1 }] });
  expect(room.tutor.account.Coupon).toMatchObject([{ Status: 1 }]);
});

describe('a receipt', () => {
  const sent = () => {
    scene.staff.grant({ ID: 1002, money: 200 });
    const room = scene.roomAt('accepted', PAIR);
    return { ...room, ID: room.student.pays({ Platform: 'FPS' }) };
  };

  it("holds the wallet's share, keeps the room open past its deadline, and matches when approved", () => {
    const room = sent();
    age(room, 1.5);
    expect(room.student.wallet()).toMatchObject({ balance: 200, held: 200 });
    scene.staff.transaction({ ID: room.ID, Status: 1 });
    expect(room.record().Status).toBe(99);
    expect(room.student.wallet()).toMatchObject({ balance: 0, held: 0 });
  });

  it('that fails frees the money and asks again, with a new time to pay', () => {
    const room = sent();
    age(room, 1.1);
    scene.staff.transaction({ ID: room.ID, Status: 101 });
    expect(room.student.wallet()).toMatchObject({ balance: 200, held: 0 });
    const { PaymentDeadline = 0, boxes } = room.record();
    expect(PaymentDeadline - Date.now()).toBeGreaterThan(DAY / 2);
    expect(boxes.at(-1)).toMatchObject({ Type: 'PaymentFailed', Status: 0, PaymentDeadline });
  });

  it('for what can no longer be bought goes into the wallet', () => {
    const room = scene.roomAt('accepted', PAIR);
    age(room, 1.1);
    const Detail = { ...room.ids, Action: 'DP', Platform: 'FPS', Amount: 750 };
    const { TransactionID } = room.student.does('wallet/addStudentTransaction', { Detail });
    scene.staff.transaction({ ID: Number(TransactionID), Status: 1 });
    expect(rowsOf(1002)).toEqual(['DP 750 1']);
  });

  it('that is approved after the first lesson has begun still pays for the lessons', () => {
    const room = sent();
    age(room, 3);
    scene.staff.transaction({ ID: room.ID, Status: 1 });
    expect(room.record().Status).toBe(99);
    expect(room.student.wallet()).toMatchObject({ balance: 0, held: 0 });
  });

  it('stays in the wallet when the room was paid otherwise', () => {
    const room = sent();
    room.student.pays({ Amount: 550 });
    scene.staff.transaction({ ID: room.ID, Status: 1 });
    expect(room.student.wallet()).toMatchObject({ balance: 550, held: 0 });
  });
});

it('lets lessons be agreed on and paid within a day, also when the first has begun', () => {
  const room = scene.roomAt('talking', PAIR);
  room.student.proposes({ LessonDateTime: [9, 72].map((hours) => ({ Time: Date.now() + hours * HOUR })) });
  age(room, 0.5);
  room.tutor.accepts();
  age(room, 0.9);
  room.student.pays();
  expect(room.record().Status).toBe(99);
});

it("uses a tutor's coupon from the accepted letter on, so that no second letter promises it", () => {
  scene.staff.grant({ ID: 2005, coupon: 'TUTOR100' });
  const [first, second] = [scene.roomAt('talking', PAIR), scene.roomAt('talking', PAIR)];
  for (const room of [first, second]) room.tutor.proposes({ CouponDetail: { Code: 'TUTOR100', Price: 100 } });
  for (const room of [first, second]) {
    room.student.accepts();
    room.student.pays();
  }
  expect([first, second].map(({ record }) => record().CouponDetail?.Price)).toEqual([100, undefined]);
  expect(first.tutor.wallet().held).toBe(500 + 600);
});

it.each([
  [1, CaseType.fixedCharge, 580],
  [30, CaseType.olderFixedCharge, 600],
  [40, CaseType.fixedCharge, 590],
  [60, CaseType.fixedCharge, 580],
  [100, CaseType.fixedCharge, 550],
  [200, CaseType.fixedCharge, 600],
  [1, CaseType.ordinary, 240],
])(
  'holds the fee of a tutor who applied %i hours after the posting of a case of type %i: $%i',
  (hours, type, fee) => {
    const CID = scene.post({ CaseType: type }, 1002);
    scene.staff.age({ CID, hours });
    scene.apply(CID, 2005);
    const room = scene.pick(CID, 2005);
    room.tutor.unlocks();
    scene.staff.age({ CID, hours: 25 });
    room.tutor.proposes();
    room.student.accepts();
    if (type !== CaseType.ordinary) room.student.pays();
    expect(room.tutor.wallet().held).toBe(fee);
  },
);

it.each([
  [0, ['RF 750 1'], []],
  [1, ['RF 375 1'], ['CE 375 1', 'CM 375 1']],
  [2, [], ['CE 750 1', 'CM 600 1']],
])('shares the money of a case cancelled after %i of two lessons', (LessonCompleted, ofStudent, ofTutor) => {
  const room = scene.roomAt('matched', PAIR);
  room.student.cancels({ LessonCompleted });
  expect(rowsOf(1002).slice(2)).toEqual(ofStudent);
  expect(rowsOf(2005).slice(1)).toEqual(ofTutor);
  expect(room.tutor.wallet().held).toBe(0);
  expect(scene.case(room.ids.CID).Status).toBe(0);
});

it.each([
  [CaseType.quickMatch, 1, 7 * 24, 250],
  [CaseType.fixedCharge, 1, 7 * 24, 375],
  [CaseType.manual, 14, 7 * 24, 375],
  [CaseType.olderFixedCharge, 1, 7 * 24, 375],
  [CaseType.olderFixedCharge, 7, 9 * 24, 375],
])(
  'refunds the second lesson of a case of type %i, %i days after the first, for %i hours',
  (type, days, hours, refund) => {
    const giveUp = (hoursTaken: number) => {
      const room = scene.roomAt('talking', { ...PAIR, CaseType: type });
      const first = Date.now() + DAY;
      room.tutor.proposes({ LessonDateTime: [{ Time: first }, { Time: first + days * DAY }] });
      room.student.accepts();
      room.student.pays();
      scene.staff.age({ CID: room.ids.CID, hours: 24 + hoursTaken });
      const before = room.student.wallet().balance;
      room.student.cancels({ LessonCompleted: 1 });
      return room.student.wallet().balance - before;
    };
    expect([giveUp(hours - 1), giveUp(hours + 1)]).toEqual([refund, 0]);
  },
);

it('locks the chat of a tutor who cannot pay the fee, until a deposit covers it', () => {
  const room = scene.roomAt('matched', { ...PAIR, CaseType: CaseType.ordinary });
  const Detail = { Action: 'WD', Amount: 1, bankID: '123' };
  expect(room.tutor.ask('wallet/addTransaction', { Detail }).resCode).toBe(-1811);
  const dearer = scene.roomAt('matched', { ...PAIR, CaseType: CaseType.ordinary });
  age(room, 10);
  age(dearer, 10);
  expect(dearer.tutor.ask('chat/addChatMessage', { Message: 'x' }).resCode).toBe(-1303);
  scene.staff.grant({ ID: 2005, money: 200 });
  expect(rowsOf(2005)).toEqual(['DP 300 1', 'CM 240 1', 'CM 240 101', 'DP 200 1', 'CM 240 1']);
  expect(dearer.record().ChargeStatus).toBe(1);
});

it('credits all income before it takes fees, and then those that had failed', () => {
  const rooms = [CaseType.ordinary, CaseType.ordinary, CaseType.fixedCharge].map((type) =>
    scene.roomAt('matched', { ...PAIR, CaseType: type, Price: 400 }),
  );
  for (const room of rooms) age(room, 10);
  expect(rooms.map((room) => room.record().ChargeStatus)).toEqual([1, 1, 1]);
  expect(scene.as(2005).wallet().balance).toBe(300 + 1200 - 600 - 240 - 240);
});

it('gives the tutor of a quick match what was taught when the student cancels without a count', () => {
  const room = scene.roomAt('matched', { ...PAIR, CaseType: CaseType.quickMatch });
  age(room, 3);
  room.student.cancels();
  expect(rowsOf(1002).slice(2)).toEqual(['RF 250 1']);
  expect(rowsOf(2005).slice(1)).toEqual(['CE 250 1', 'CM 240 1']);
});

it('pays a salary for a term whose last lesson is signed after the renewal', () => {
  const room = scene.roomAt('matched', { ...PAIR, CaseType: CaseType.shortTermCourse });
  age(room, 25);
  room.tutor.renews();
  room.tutor.signs();
  expect(world.salaries.at(-1)).toMatchObject({ TID: 2005, Amount: 1200, Status: 0, LessonFinished: 4 });
  expect(room.record()).toMatchObject({ Status: 0, ContinuedCaseCount: 1, LessonDateTime: [] });
  expect(rowsOf(2005)).toEqual(['DP 300 1']);
});

it('lets staff check the refund for lessons that only the tutor counts', () => {
  const room = scene.roomAt('matched', { ...PAIR, CaseType: CaseType.shortTermCourse });
  age(room, 18);
  room.tutor.signs();
  expect(room.student.ask('case/studentRejectCase', { LessonCompleted: 1 }).resCode).toBe(-1317);
  expect([rowsOf(1002).slice(2), room.student.wallet().balance]).toEqual([['RF 1125 0'], 0]);
  expect(world.salaries.at(-1)).toMatchObject({ TID: 2005, Amount: 300, LessonFinished: 1 });
  const balanceAfter = (Status: 1 | 101) => {
    const later = sceneOf(copyOf(world));
    later.staff.transaction({ ID: Number(room.student.wallet().rows.at(-1)?.ID), Status });
    return later.as(1002).wallet().balance;
  };
  expect([balanceAfter(1), balanceAfter(101)]).toEqual([1125, 0]);
});

/** The payment for four weekly lessons with a premium tutor. */
const premiumBooking = () => {
  const PremiumTutor = { PriceSetting: { F4: { individual: 250 } } };
  Object.assign(scene.as(2005).account.profile, { isPremiumTutor: true, PremiumTutor });
  const CaseDetail = {
    TID: 2005,
    Subject: ['math'],
    Level: 'F4',
    Price: 300,
    HourPerLesson: 1,
    LessonDateTime: [1, 2, 3, 4].map((week) => ({ Time: Date.now() + week * 7 * DAY })),
    isFirstMatched: true,
  };
  return { Action: 'DP', Platform: 'CreditCard', Token: 'tok', Amount: 1020, CaseDetail };
};

it('makes the case of a premium booking when it is paid, once', () => {
  const Detail = premiumBooking();
  const { CaseDetail } = Detail;
  const codes = [1, 2].map(() => scene.as(1002).ask('wallet/addStudentTransaction', { Detail }).resCode);
  expect(codes).toEqual([1, -1310]);
  expect(scene.as(1101).ask('wallet/addStudentTransaction', { Detail }).resCode, 'taken').toBe(-1314);
  expect(rowsOf(1002)).toEqual(['DP 1020 1', 'CM 1020 1']);
  const { boxes, ...room } = scene.room(4001, 2005).record();
  expect(room).toMatchObject({ CaseType: 3, Status: 99 });
  // Nobody has proposed these lessons, so this box alone tells both when they are.
  expect(boxes[0]?.Message?.match(/\d\d:\d\d/g)).toHaveLength(4);

  const trial = {
    ...CaseDetail,
    isTrialLesson: true,
    NumOfClass: 2,
    LessonDateTime: [{ Time: Date.now() + 604_800_000 + HOUR }],
  };
  scene
    .as(1002)
    .does('wallet/addStudentTransaction', { Detail: { ...Detail, Amount: 240, CaseDetail: trial } });
  expect(rowsOf(1002).slice(2)).toEqual(['DP 240 1', 'CM 240 1']);

  // Half an hour of $300 an hour costs $150, less 20%.
  const half = { ...trial, NumOfClass: 1, LessonDateTime: [{ Time: Date.now() + 604_800_000 - HOUR }] };
  scene
    .as(1102)
    .does('wallet/addStudentTransaction', { Detail: { ...Detail, Amount: 120, CaseDetail: half } });
  expect(scene.as(1102).wallet().rows.at(-1)).toMatchObject({ Amount: 120 });

  scene.room(4001, 2005).student.cancels();
  expect(rowsOf(1002).slice(4)).toEqual(['RF 1020 1']);
  expect(scene.case(4001).Status, 'looks for no other tutor').toBe(103);
});

it('books an hour of a premium tutor for one student only, and says where the other money went', () => {
  const [first, other] = [scene.as(1002), scene.as(1001)];
  const Detail = premiumBooking();
  const sent = first.does('wallet/addStudentTransaction', { Detail: { ...Detail, Platform: 'FPS' } });
  receiptArrived(world, Number(sent.TransactionID));
  other.does('wallet/addStudentTransaction', { Detail });
  expect(first.ask('wallet/addStudentTransaction', { Detail }).resCode).toBe(-1314);
  scene.staff.transaction({ ID: Number(sent.TransactionID), Status: 1 });
  expect(rowsOf(1002)).toEqual(['DP 1020 1']);
  expect(first.account.LoginMessage).toMatchObject([expect.stringContaining('已存入你的錢包')]);
});

it('asks a deposit for unlocking, and closes a room in which nothing is agreed', () => {
  const room = scene.roomAt('locked', { TID: 2006 });
  expect(room.tutor.ask('case/tutorUnlockMatchCase').resCode).toBe(-1318);
  room.student.does('case/updateMatchCase', { ExtendDay: 2 });
  age(room, 4.9);
  expect(room.record().Status).toBe(0);
  age(room, 1.2);
  expect(room.record().Status).toBe(103);
});

it('takes what a cheap course leaves of the referral offer off its add-on, as the payment page does', () => {
  const Code = 'MATH01A';
  for (const course of world.courses) course.Price = 95;
  const pay = (ID: number, Detail: object) =>
    scene.as(ID).does('wallet/addStudentTransaction', {
      Detail: { Action: 'DP', Platform: 'CreditCard', Token: 'tok', Code, ...Detail },
    });
  scene.as(1101).does('case/applyTutorCourse', { Code });
  pay(1101, { Amount: 95 });
  scene.as(1002).does('case/applyTutorCourse', { Code, AdditionItem: [{ Code: 'NORMAL_NOTES001' }] });
  pay(1002, { Amount: 7, ReferralID: 1101 });
  expect(rowsOf(1002)).toEqual(['DP 7 1', 'CR 7 1']);
});

it('gives the place in a course free at the end of the time to pay, unless staff still check a receipt', () => {
  const student = scene.as(1002);
  const Code = 'ENG01';
  for (const one of [student, scene.as(1101)]) one.does('case/applyTutorCourse', { Code });
  const Detail = { Action: 'DP', Platform: 'FPS', Amount: 480, Code };
  const ID = Number(student.does('wallet/addStudentTransaction', { Detail }).TransactionID);
  receiptArrived(world, ID);
  for (const course of world.courses) course.PaymentDeadline = Date.now() - 1;
  const waiting = () => {
    runDueRules(world);
    return world.courseRegistrations.map(({ SID }) => SID);
  };
  expect(waiting()).toEqual([1002]);
  scene.staff.transaction({ ID, Status: 101 });
  expect(waiting()).toEqual([]);
  expect(student.account.LoginMessage.at(-1)).toContain('報名已取消');
  expect(world.courses.find((one) => one.Code === Code)).toMatchObject({ ApplyNumber: 14 });
});

it('asks for the payout account until all of it is saved', () => {
  const room = scene.roomAt('accepted', { ...PAIR, CaseType: CaseType.shortTermCourse });
  const save = (fullName: string) => {
    const BankAccount = { bankName: '恒生', accountNo: '123', fullName };
    room.tutor.ask('wallet/updateBankAccount', { BankAccount });
    return openBoxes(room.record(), ['SecondConfirmLessonTutorBank']).length;
  };
  expect([save(''), save('CHAN TAI MAN')]).toEqual([1, 0]);
});
