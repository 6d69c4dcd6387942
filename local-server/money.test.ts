import { beforeEach, describe, expect, it } from 'vitest';
import { CaseType } from '@/data/caseKinds';
import type { CourseRecord } from '@/net/records';
import { closingTime } from '@/pages/chatroom/model/statusRow';
import { DAY, HOUR } from '@/tools/durations';
import type { Fields } from './fields';
import { openBoxes } from './model/boxes';
import { receiptArrived } from './model/payments';
import { runDueRules } from './model/time';
import { type RoomScene, type Scene, sceneOf } from './scene';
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

it('offers the scholarship only once both prepaid lessons are over', () => {
  const room = scene.roomAt('talking', PAIR);
  room.tutor.proposes({ LessonDateTime: [1, 15].map((day) => ({ Time: Date.now() + day * DAY })) });
  room.student.accepts();
  room.student.pays();
  const offers = () => room.record().boxes.filter(({ Type }) => Type === 'ScholarshipDistribute').length;
  age(room, 10);
  expect([rowsOf(2005).length, offers()]).toEqual([3, 0]);
  age(room, 6);
  expect(offers()).toBe(1);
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

  it('can still be sent in later, but not for lessons that are paid otherwise', () => {
    const room = scene.roomAt('accepted', PAIR);
    const Detail = { ...room.ids, Action: 'DP', Platform: 'FPS', Amount: 750 };
    const { TransactionID } = room.student.does('wallet/addStudentTransaction', { Detail });
    const history = () => room.student.does('wallet/getStudentTransactionHistory').resMsg;
    expect(history()).toMatchObject([{ TransactionStudent: { ReceiptDue: { TransactionID, Detail } } }]);
    room.student.pays();
    const due = {
      TransactionID,
      isOnlyDeposit: true,
      Detail: { Action: 'DP', Platform: 'FPS', Amount: 750 },
    };
    expect(history()).toContainEqual({ TransactionStudent: expect.objectContaining({ ReceiptDue: due }) });
  });

  it('for what can no longer be bought goes into the wallet, and the answer says so', () => {
    const room = scene.roomAt('accepted', PAIR);
    age(room, 1.1);
    const Detail = { ...room.ids, Action: 'DP', Platform: 'FPS', Amount: 750 };
    const { TransactionID, resMsg } = room.student.does('wallet/addStudentTransaction', { Detail });
    expect(resMsg).toEqual({ isOnlyDeposit: true });
    scene.staff.transaction({ ID: Number(TransactionID), Status: 1 });
    expect(rowsOf(1002)).toEqual(['DP 750 1']);
  });

  it('that is approved after the first lesson pays for the next agreement', () => {
    const room = sent();
    age(room, 3);
    expect(room.record().Status).toBe(0);
    room.tutor.proposes();
    room.student.accepts();
    expect(openBoxes(room.record(), ['SecondConfirmLessonStudent'])).toMatchObject([{ Status: 2 }]);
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

describe('a first lesson at short notice', () => {
  const inHours = (hours: number) => [{ Time: Date.now() + hours * HOUR }, { Time: Date.now() + 3 * DAY }];

  it("can't be agreed on once it has passed", () => {
    const room = scene.roomAt('talking', PAIR);
    room.student.proposes({ LessonDateTime: inHours(9) });
    age(room, 0.5);
    expect(room.tutor.ask('case/tutorConfirmMCaseShortTerm', { Status: 3 }).resCode).toBe(-1303);
  });

  it.each([
    [0.5, 0],
    [12, 103],
  ])(
    'ends the time to pay, and then there are some days to agree on another (after %d days: %i)',
    (days, Status) => {
      const room = scene.roomAt('talking', PAIR);
      room.student.proposes({ LessonDateTime: inHours(9) });
      room.tutor.accepts();
      expect(room.record().PaymentDeadline).toBe(room.record().FirstLessonTime);
      age(room, days);
      expect(room.record().Status).toBe(Status);
      expect(rowsOf(1002)).toEqual([]);
    },
  );
});

describe('what is pledged in one place', () => {
  it("keeps a tutor's coupon from other rooms until that room lets go", () => {
    scene.staff.grant({ ID: 2005, coupon: 'TUTOR100' });
    const [first, second] = [scene.roomAt('talking', PAIR), scene.roomAt('talking', PAIR)];
    const withCoupon = { ...second.ids, CouponDetail: { Code: 'TUTOR100' } };
    first.tutor.proposes({ CouponDetail: { Code: 'TUTOR100', Price: 100 } });
    expect(second.tutor.ask('case/updateMatchCase', withCoupon).resCode).toBe(-2101);
    expect(scene.as(2005).does('account/getAccountInfo').resMsg).toMatchObject([
      { Coupon: [{ Status: 0, PledgedTo: { CID: first.ids.CID } }] },
    ]);
    first.tutor.declines();
    second.tutor.does('case/updateMatchCase', withCoupon);
  });

  it("keeps a student's coupon and scholarship in a receipt that waits, but lets the same room pay again", () => {
    scene.staff.grant({ ID: 1002, coupon: 'WELCOME50', scholarship: 16 });
    const first = scene.roomAt('accepted', PAIR);
    const second = scene.roomAt('accepted', { ...PAIR, TID: 2001 });
    const ask = (room: typeof first, discount: object) =>
      room.student.ask('wallet/addStudentTransaction', {
        Detail: { ...room.ids, Action: 'DP', Platform: 'CreditCard', Token: 't', Amount: 734, ...discount },
      }).resCode;
    first.student.pays({ Platform: 'FPS', Amount: 684, CouponCode: 'WELCOME50', Scholarship: 16 });
    expect(ask(second, { Scholarship: 16 })).toBe(-1811);
    expect(ask(second, { CouponCode: 'WELCOME50' })).toBe(-2101);
    expect(scene.as(1002).does('wallet/getAccountBalance').resMsg).toMatchObject([
      { ScholarShip: 16, OnHoldScholarshipDetail: [{ CID: first.ids.CID, Amount: 16 }] },
    ]);
    expect(ask(first, { CouponCode: 'WELCOME50', Scholarship: 16, Amount: 684 })).toBe(1);
  });

  it('can pay for another tutor of the same case, where the first lesson has passed before staff checked', () => {
    scene.staff.grant({ ID: 1002, coupon: 'WELCOME50', scholarship: 16, money: 400 });
    const CID = scene.post({}, 1002);
    const [first, other] = [2005, 2001].map((TID) => scene.roomAt('talking', { ...PAIR, CID, TID }));
    first?.tutor.proposes();
    first?.student.accepts();
    const discounts = { CouponCode: 'WELCOME50', Scholarship: 16 };
    first?.student.pays({ Platform: 'FPS', Amount: 284, ...discounts });
    scene.staff.age({ CID, hours: 72 });
    other?.tutor.proposes();
    other?.student.accepts();
    other?.student.pays({ Amount: 284, ...discounts });
    expect([other?.record().Status, first?.record().Status]).toEqual([99, 104]);
    expect(scene.as(1002).wallet()).toMatchObject({ balance: 0, held: 0 });
  });

  it('outlives its coupon, which else lapses with time', () => {
    for (const coupon of ['TUTOR100', 'NOTES']) scene.staff.grant({ ID: 2005, coupon });
    const room = scene.roomAt('talking', PAIR);
    room.tutor.proposes({ CouponDetail: { Code: 'TUTOR100', Price: 100 } });
    for (const coupon of room.tutor.account.Coupon) coupon.ExpiredTime = Date.now() - 1;
    room.student.accepts();
    expect(room.tutor.account.Coupon.map(({ Status }) => Status)).toEqual([0, 2]);
    room.student.pays();
    expect(room.tutor.wallet().held).toBe(500);
  });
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

it('gives the scholarship for lessons not taken back to the student, to be spent again', () => {
  const room = scene.roomAt('accepted', PAIR);
  scene.staff.grant({ ID: 1002, scholarship: 40 });
  room.student.pays({ Amount: 710, Scholarship: 40 });
  room.student.cancels({ LessonCompleted: 1 });
  expect(rowsOf(1002).at(-1)).toBe('RF 355 1');
  expect(room.student.account).toMatchObject({ ScholarShip: 20, ScholarShipUsed: 20 });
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

it.each<[string, (room: RoomScene) => void]>([
  [
    'that nobody pays',
    (room) => {
      room.student.accepts();
      age(room, 1.1);
    },
  ],
  ['that the tutor cancels', (room) => room.tutor.cancels()],
  ['on which nobody agrees', (room) => age(room, 12)],
])('keeps a course as it was paid after a renewal %s', (_how, end) => {
  const room = scene.roomAt('matched', { ...PAIR, CaseType: CaseType.shortTermCourse });
  age(room, 18);
  room.tutor.signs();
  room.student.renews(10);
  room.tutor.proposes({ Price: 300 });
  end(room);
  expect(room.record()).toMatchObject({ Status: 99, Price: 250, NumOfClass: 4, isContinuedCase: undefined });
  age(room, 7);
  room.tutor.signs();
  expect(world.salaries.at(-1)).toMatchObject({ TID: 2005, Amount: 1200, LessonFinished: 4 });
  expect(rowsOf(1002)).toEqual(['DP 1500 1', 'CM 1500 1']);
  room.student.renews();
});

it.each<[1 | 101, number, string]>([
  [1, 1500, '你的付款已核實，款項已存入你的錢包。'],
  [101, 400, '你提交的付款（$1100）未能核實。如已付款，請聯絡客服。'],
])(
  'frees the wallet when a renewal ends, and tells what became of its receipt (%i)',
  (Status, balance, Message) => {
    const room = scene.roomAt('matched', { ...PAIR, CaseType: CaseType.shortTermCourse });
    age(room, 18);
    room.tutor.signs();
    scene.staff.grant({ ID: PAIR.SID, money: 400 });
    room.student.renews();
    room.tutor.proposes();
    room.student.accepts();
    const ID = room.student.pays({ Platform: 'FPS' });
    age(room, 3);
    expect([room.record().Status, room.student.wallet().held]).toEqual([0, 400]);
    room.tutor.cancels();
    expect([room.record().Status, room.student.wallet().held]).toEqual([99, 0]);
    scene.staff.transaction({ ID, Status });
    expect(room.student.wallet().balance).toBe(balance);
    expect(room.record().boxes.at(-1)).toMatchObject({ Message, isStudentShow: true, isTutorShow: false });
  },
);

it.each([false, true])(
  'leaves time for a new agreement after a receipt that staff check late, in a renewal: %s',
  (isRenewal) => {
    const room = isRenewal
      ? scene.roomAt('matched', { ...PAIR, CaseType: CaseType.shortTermCourse })
      : scene.roomAt('talking', PAIR);
    if (isRenewal) {
      age(room, 25);
      room.student.renews();
    }
    room.tutor.proposes();
    room.student.accepts();
    const ID = room.student.pays({ Platform: 'FPS' });
    age(room, 3);
    age(room, 6);
    if (!isRenewal) expect(closingTime(room.record())).toBeGreaterThan(Date.now() + DAY);
    scene.staff.transaction({ ID, Status: 1 });
    age(room, 1);
    room.tutor.proposes();
    room.student.accepts();
    room.student.pays();
    expect([room.record().Status, room.student.wallet().balance]).toEqual([99, 0]);
  },
);

it('leaves a renewal open until the paid lessons have been held, and some days more', () => {
  const room = scene.roomAt('matched', { ...PAIR, CaseType: CaseType.shortTermCourse });
  age(room, 18);
  room.student.renews();
  const statusAfter = (days: number) => {
    age(room, days);
    return room.record().Status;
  };
  expect([statusAfter(7), statusAfter(1), statusAfter(4)]).toEqual([0, 0, 99]);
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

it.each([
  [4, 1218],
  [3, 911],
])(
  "pays for %i lessons what the tutor's letter listed, however many others were given since",
  (taken, salary) => {
    const { profile } = scene.as(2005).account;
    // From the 51st lesson on the platform takes less: the letter lists 302, 302, 307 and 307.
    profile.TotalLessonNum = 48;
    const room = scene.roomAt('accepted', { ...PAIR, CaseType: CaseType.shortTermCourse });
    profile.TotalLessonNum = 52;
    room.student.pays();
    age(room, 7 * taken - 4);
    room.tutor.signs();
    if (taken < 4) room.student.cancels();
    expect(world.salaries.at(-1)).toMatchObject({ TID: 2005, Amount: salary, LessonFinished: taken });
  },
);

it.each<[1 | 101, number, number[]]>([
  [1, 1125, [300]],
  [101, 375, [300, 600]],
])(
  'keeps the money for lessons that only the tutor counts until staff decide (%i)',
  (Status, balance, salaries) => {
    const room = scene.roomAt('matched', { ...PAIR, CaseType: CaseType.shortTermCourse });
    age(room, 18);
    room.tutor.signs();
    const earned = () => world.salaries.filter(({ TID }) => TID === 2005).map(({ Amount }) => Amount);
    expect(room.student.ask('case/studentRejectCase', { LessonCompleted: 1 }).resCode).toBe(-1317);
    expect(rowsOf(1002).slice(2)).toEqual(['RF 375 1', 'RF 750 0']);
    expect([room.student.wallet().balance, earned()]).toEqual([375, [300]]);
    scene.staff.transaction({ ID: Number(room.student.wallet().rows.at(-1)?.ID), Status });
    expect([room.student.wallet().balance, earned()]).toEqual([balance, salaries]);
  },
);

describe('a lesson that has begun and is not signed yet', () => {
  const courseAfter = (days: number) => {
    scene.staff.grant({ ID: 1002, scholarship: 40 });
    const room = scene.roomAt('accepted', { ...PAIR, CaseType: CaseType.shortTermCourse });
    room.student.pays({ Amount: 1460, Scholarship: 40 });
    age(room, days);
    return room;
  };
  const inOpenRenewal = () => {
    const room = courseAfter(18);
    room.tutor.signs();
    age(room, 7);
    room.tutor.renews();
    return room;
  };
  const inEarlierTerm = () => {
    const room = inOpenRenewal();
    room.tutor.proposes();
    room.student.accepts();
    room.student.pays();
    return room;
  };
  const unsignedToday = () => {
    const room = courseAfter(11);
    age(room, 7);
    room.tutor.signs();
    age(room, 7);
    return room;
  };

  it.each<[string, () => RoomScene, Fields, string[]]>([
    ['while a renewal is open', inOpenRenewal, {}, ['RF 365 0']],
    [
      'in the earlier term of a renewed course',
      inEarlierTerm,
      { LessonCompleted: 0 },
      ['RF 1500 1', 'RF 365 0'],
    ],
    ['though the student counts it out', unsignedToday, { LessonCompleted: 3 }, ['RF 365 0']],
  ])('waits for staff %s', (_when, arrange, count, refunds) => {
    const room = arrange();
    expect(room.student.ask('case/studentRejectCase', count).resCode).toBe(-1317);
    expect(rowsOf(1002).filter((row) => row.startsWith('RF'))).toEqual(refunds);
    expect(world.salaries.at(-1)).toMatchObject({ TID: 2005, Amount: 900, LessonFinished: 3 });
    const ID = Number(room.student.wallet().rows.at(-1)?.ID);
    const decided = (Status: 1 | 101) => {
      const later = sceneOf(copyOf(world));
      later.staff.transaction({ ID, Status });
      const { account, wallet } = later.as(1002);
      return [wallet().balance - room.student.wallet().balance, account.ScholarShip];
    };
    expect([decided(1), decided(101)]).toEqual([
      [365, 10],
      [0, 0],
    ]);
    scene.staff.transaction({ ID, Status: 101 });
    expect(world.salaries.at(-1)).toMatchObject({ TID: 2005, Amount: 300, LessonFinished: 1 });
    room.student.collectsScholarship();
  });

  it('is paid, and brings the scholarship of a whole term, if the student counts it', () => {
    const room = unsignedToday();
    room.student.cancels({ LessonCompleted: 4 });
    expect(rowsOf(1002)).toEqual(['DP 1460 1', 'CM 1460 1']);
    expect(world.salaries.at(-1)).toMatchObject({ TID: 2005, Amount: 1200, LessonFinished: 4 });
    room.student.collectsScholarship();
  });

  it('brings no refund of $0 into the history if scholarship paid for it', () => {
    scene.staff.grant({ ID: 1002, scholarship: 1500 });
    const room = scene.roomAt('accepted', { ...PAIR, CaseType: CaseType.shortTermCourse });
    room.student.pays({ Amount: 0, Platform: 'Scholarship', Scholarship: 1500 });
    age(room, 4);
    expect(room.student.ask('case/studentRejectCase').resCode).toBe(-1317);
    const history = JSON.stringify(room.student.does('wallet/getStudentTransactionHistory').resMsg);
    expect([history.includes('"CM"'), history.includes('"RF"')]).toEqual([true, false]);
  });

  it('waits for staff in a premium booking, which is cancelled without a count', () => {
    scene.as(1002).does('wallet/addStudentTransaction', { Detail: premiumBooking() });
    const room = scene.room(4001, 2005);
    age(room, 7.1);
    expect(room.student.ask('case/studentRejectCase').resCode).toBe(-1317);
    expect(rowsOf(1002).slice(2)).toEqual(['RF 765 1', 'RF 255 0']);
  });
});

it.each([
  { LessonCompleted: 0, Price: 250, used: [] },
  // The fee is limited to the tuition for the one lesson, which is less than the coupon leaves of it.
  { LessonCompleted: 1, Price: 250, used: [1002] },
  { LessonCompleted: 1, Price: 500, used: [1002, 2005] },
])(
  'gives back the coupons that lowered nothing if a match ends early: %j',
  ({ LessonCompleted, Price, used }) => {
    scene.staff.grant({ ID: 1002, coupon: 'WELCOME50' });
    scene.staff.grant({ ID: 2005, coupon: 'TUTOR100' });
    const room = scene.roomAt('talking', PAIR);
    room.tutor.proposes({ Price, CouponDetail: { Code: 'TUTOR100', Price: 100 } });
    room.student.accepts();
    room.student.pays({ Amount: Price * 3 - 50, CouponCode: 'WELCOME50' });
    room.student.cancels({ LessonCompleted });
    const isUsed = (ID: number) => scene.as(ID).account.Coupon[0]?.Status === 1;
    expect([1002, 2005].filter(isUsed)).toEqual(used);
  },
);

it("refuses an agreement with a tutor who is banned, and its payment, but not a renewal's", () => {
  const ban = (Banned: boolean) =>
    Object.assign(scene.as(2005).account, { BanInfo: { Banned, releaseTime: Date.now() + DAY } });
  const room = scene.roomAt('tutorProposed', PAIR);
  const accept = () => room.student.ask('case/studentConfirmMCaseShortTerm', { Status: 3 }).resCode;
  ban(true);
  expect(accept()).toBe(-9997);
  ban(false);
  expect(accept()).toBe(1);
  const ID = room.student.pays({ Platform: 'FPS' });
  ban(true);
  expect(() => room.student.pays()).toThrow('-9997');
  scene.staff.transaction({ ID, Status: 1 });
  expect(openBoxes(room.record(), ['PaymentInsufficient', 'SecondConfirmLessonStudent'])).toEqual([]);
  expect(room.record().boxes.at(-1)?.Message).toContain('請勿再付款');
  const other = scene.roomAt('accepted', { CID: room.ids.CID, TID: 2001 });
  other.student.pays({ Amount: 0, Platform: 'Scholarship' });
  expect(other.record().Status).toBe(99);

  ban(false);
  const course = scene.roomAt('matched', { ...PAIR, CaseType: CaseType.shortTermCourse });
  age(course, 18);
  course.student.renews();
  ban(true);
  course.tutor.proposes();
  course.student.accepts();
  course.student.pays();
  expect(course.record().Status).toBe(99);
});

describe('a student who counts fewer lessons than were signed in a term that is already settled', () => {
  const settledTerm = () => {
    const room = scene.roomAt('matched', { ...PAIR, CaseType: CaseType.shortTermCourse });
    age(room, 25);
    room.tutor.signs();
    return room;
  };
  const salaries = () => world.salaries.filter(({ TID }) => TID === 2005).map(({ Amount }) => Amount);

  it.each([
    [1, 375, [900]],
    [101, 0, [900, 300]],
  ] as const)('waits for the decision of staff (%i)', (Status, balance, paidOut) => {
    const room = settledTerm();
    expect(salaries()).toEqual([1200]);
    expect(room.student.ask('case/studentRejectCase', { LessonCompleted: 3 }).resCode).toBe(-1317);
    expect([rowsOf(1002).slice(2), salaries()]).toEqual([['RF 375 0'], [900]]);
    scene.staff.transaction({ ID: Number(room.student.wallet().rows.at(-1)?.ID), Status });
    expect([room.student.wallet().balance, salaries()]).toEqual([balance, paidOut]);
    expect(openBoxes(room.record(), ['ScholarshipDistribute'])).toHaveLength(1);
  });

  it('is left to staff altogether if the tutor has got the salary', () => {
    const room = settledTerm();
    scene.staff.transaction({ ID: Number(world.salaries.at(-1)?.ID), Status: 1 });
    expect(room.student.ask('case/studentRejectCase', { LessonCompleted: 3 }).resCode).toBe(-1317);
    expect([rowsOf(1002).slice(2), salaries()]).toEqual([[], [1200]]);
  });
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

  // Half an hour of $300 an hour costs $150, less 20%. The history says the same as the payment page.
  const half = { ...trial, NumOfClass: 1, LessonDateTime: [{ Time: Date.now() + 604_800_000 - HOUR }] };
  scene
    .as(1102)
    .does('wallet/addStudentTransaction', { Detail: { ...Detail, Amount: 120, CaseDetail: half } });
  expect(scene.as(1102).wallet().rows.at(-1)).toMatchObject({
    Amount: 120,
    Terms: { HourPerLesson: 0.5, NumOfClass: 1, Reduction: 30 },
  });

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
  expect(rowsOf(1002)).toEqual(['DP 7 1', 'CM 7 1']);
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
  expect(waiting(), 'may pay again').toEqual([1002]);
  expect(student.account.LoginMessage).toMatchObject([expect.stringMatching(/未能核實.*學位保留至/)]);
  const asked = { isApplied: true, dataField: ['PaymentDeadline'] };
  const [course] = student.does('case/getTutorCourseDetail', asked).resMsg as CourseRecord[];
  expect(course?.PaymentDeadline).toBeGreaterThan(Date.now() + DAY / 2);
  for (const registration of world.courseRegistrations) registration.PaymentDeadline = Date.now() - 1;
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
