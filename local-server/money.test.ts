import { beforeEach, describe, expect, it } from 'vitest';
import { CaseType } from '@/data/caseKinds';
import { openBoxes } from './model/boxes';
import type { Scene } from './scene';
import { seededWorld } from './testing';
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

  it('that fails frees the money and asks again, until the deadline', () => {
    const room = sent();
    scene.staff.transaction({ ID: room.ID, Status: 101 });
    expect(room.student.wallet()).toMatchObject({ balance: 200, held: 0 });
    expect(room.record().boxes.at(-1)).toMatchObject({ Type: 'PaymentFailed', Status: 0 });
    age(room, 1.5);
    expect(room.record().Status).toBe(103);
  });

  it('stays in the wallet when the room was paid otherwise', () => {
    const room = sent();
    room.student.pays({ Amount: 550 });
    scene.staff.transaction({ ID: room.ID, Status: 1 });
    expect(room.student.wallet()).toMatchObject({ balance: 550, held: 0 });
  });
});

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

it('pays a salary for a term whose last lesson is signed after the renewal', () => {
  const room = scene.roomAt('matched', { ...PAIR, CaseType: CaseType.shortTermCourse });
  age(room, 25);
  room.tutor.renews();
  room.tutor.signs();
  expect(world.salaries.at(-1)).toMatchObject({ TID: 2005, Amount: 1200, Status: 0, LessonFinished: 4 });
  expect(room.record()).toMatchObject({ Status: 0, ContinuedCaseCount: 1, LessonDateTime: [] });
  expect(rowsOf(2005)).toEqual(['DP 300 1']);
});

it('makes the case of a premium booking when it is paid, once', () => {
  const PremiumTutor = { PriceSetting: { F4: { individual: 250 } } };
  Object.assign(scene.as(2005).account.profile, { isPremiumTutor: true, PremiumTutor });
  const LessonDateTime = [1, 2, 3, 4].map((week) => ({ Time: Date.now() + week * 604_800_000 }));
  const CaseDetail = {
    TID: 2005,
    Subject: ['math'],
    Level: 'F4',
    Price: 300,
    HourPerLesson: 1,
    LessonDateTime,
    isFirstMatched: true,
  };
  const Detail = { Action: 'DP', Platform: 'CreditCard', Token: 'tok', Amount: 1020, CaseDetail };
  const codes = [1, 2].map(() => scene.as(1002).ask('wallet/addStudentTransaction', { Detail }).resCode);
  expect(codes).toEqual([1, -1310]);
  expect(rowsOf(1002)).toEqual(['DP 1020 1', 'CM 1020 1']);
  expect(scene.room(4001, 2005).record()).toMatchObject({ CaseType: 3, Status: 99 });

  const trial = {
    ...CaseDetail,
    isTrialLesson: true,
    NumOfClass: 2,
    LessonDateTime: LessonDateTime.slice(-1),
  };
  scene
    .as(1002)
    .does('wallet/addStudentTransaction', { Detail: { ...Detail, Amount: 240, CaseDetail: trial } });
  expect(rowsOf(1002).slice(2)).toEqual(['DP 240 1', 'CM 240 1']);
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
  expect(rowsOf(1002)).toEqual(['DP 7 1', 'CM 7 1']);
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
