import { expect, it, vi } from 'vitest';
import type { ServerRequest } from '@/net/envelope';
import { done } from '@/net/results';
import { setServerTime } from '@/platform/clock';
import { AppStatusManager } from '@/session/AppStatusManager';
import { HOUR } from '@/tools/durations';
import { NO_DISCOUNT } from '../amounts';
import type { Order } from './order';
import { checkWebPayment, payOnce } from './payOnce';

const { ask } = vi.hoisted(() => ({ ask: vi.fn() }));
vi.mock('@/net/ask', () => ({ ask }));
vi.spyOn(AppStatusManager, 'getId').mockReturnValue(1001);
/** No time passes here. */
vi.spyOn(performance, 'now').mockReturnValue(0);

const LOST = { kind: 'noConnection' };
const REFUSED = { kind: 'refused', code: -1806 };

const bill = { amount: 480, fromWallet: 0, discount: NO_DISCOUNT };
const course: Order = {
  ...bill,
  kind: 'usual',
  caseDetail: { Code: 'ENG01' },
};
const booking: Order = {
  ...bill,
  kind: 'premium',
  caseDetail: { TID: 2001, LessonDateTime: [{ Time: 5 }] },
};

/** Years behind the phone's clock. */
const serverTime = Date.UTC(2020, 0);
const paidAt = (ApplyDate: number) =>
  done([
    { TransactionStudent: { Action: 'DP', Platform: 'CreditCard', Status: 1, Amount: 480, ApplyDate } },
    { TransactionStudent: { Action: 'CM', CID: 4001, Status: 1, Amount: 480, ApplyDate } },
  ]);
const registered = (...AdditionItem: object[]) => done([{ StudentInfo: [{ Status: 99, AdditionItem }] }]);
const roomWithLesson = (Time: number) => done([{ Status: 99, LessonDateTime: [{ Time }] }]);

const AFTER_PAYING = {
  addStudentTransaction: LOST,
  getServerTime: done({ serverTime }),
  getStudentTransactionHistory: paidAt(serverTime),
  getTutorCourseDetail: registered(),
  getMatchCase: roomWithLesson(5),
};

it.each<[string, Order, Partial<Record<keyof typeof AFTER_PAYING, object>>, 'done' | 'noConnection']>([
  ['a course', course, {}, 'done'],
  ['a booking', booking, {}, 'done'],
  ['an earlier payment', course, { getStudentTransactionHistory: paidAt(serverTime - HOUR) }, 'noConnection'],
  ['unpaid notes', course, { getTutorCourseDetail: registered({ Status: 0 }) }, 'noConnection'],
  ['other lessons', booking, { getMatchCase: roomWithLesson(6) }, 'noConnection'],
  ['a refused clock', course, { getServerTime: REFUSED }, 'noConnection'],
  ['a refused history', course, { getStudentTransactionHistory: REFUSED }, 'noConnection'],
  ['a text for a history', course, { getStudentTransactionHistory: done('') }, 'noConnection'],
  ['a text for a course', course, { getTutorCourseDetail: done('') }, 'noConnection'],
])('a card payment whose reply was lost: %s', async (_name, order, unusual, kind) => {
  const replies: Record<string, object> = { ...AFTER_PAYING, ...unusual };
  const asked: string[] = [];
  ask.mockImplementation(async ({ MID }: ServerRequest) => {
    asked.push(MID.service);
    // The phone may hear the server's time for the first time only after the payment has gone out.
    setServerTime(serverTime);
    return replies[MID.service];
  });
  expect(await payOnce(order, 'CreditCard', 'token')).toMatchObject({ kind });
  expect(asked.lastIndexOf('addStudentTransaction')).toBe(0);
});

const row = (Action: string, Platform: string, ApplyDate: number) => ({
  TransactionStudent: { Action, Platform, Status: 1, Amount: 480, ApplyDate: serverTime + ApplyDate },
});
const WEB = row('DP', 'AliPayBusiness', 0);
const CHARGE = row('CM', 'TevrinWallet', 1);
const OTHER_PAYMENT = [row('CM', 'TevrinWallet', -1), row('DP', 'CreditCard', -1)];

it.each([
  ['bought the lessons', [WEB, CHARGE], 99, 'bought'],
  [
    'come after another payment',
    [WEB, row('DP', 'CreditCard', 0), row('CM', 'TevrinWallet', -1)],
    99,
    'inWallet',
  ],
  ['come when the lessons were lost', [], 103, 'inWallet'],
  ['come when their time had passed', [], 2, 'inWallet'],
  ['come, as records tell that lag behind', [], 3, 'unclear'],
  ['come, and only another payment is shown yet', OTHER_PAYMENT, 99, 'unclear'],
])('the money of a web payment has %s', async (_name, history, Status, value) => {
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  const replies: Record<string, object> = {
    checkInstantPayment: done(''),
    getStudentTransactionHistory: done(history),
    getMatchCase: done([{ Status }]),
  };
  ask.mockImplementation(async ({ MID }: ServerRequest) => replies[MID.service] ?? LOST);
  const lessons: Order = { ...bill, kind: 'usual', caseDetail: { ID: 3001, TID: 2001 } };
  const outcome = checkWebPayment({ order: lessons, transactionID: 7001, registeredAt: serverTime });
  await vi.runAllTimersAsync();
  expect(await outcome).toMatchObject({ value });
  vi.useRealTimers();
});

it.each([
  ['refused', [REFUSED], 'refused'],
  ['lost twice', [LOST, REFUSED], 'noConnection'],
])('a web payment whose check is %s counts as no payment', async (_name, replies, kind) => {
  ask.mockReset();
  for (const reply of replies) ask.mockResolvedValueOnce(reply);
  expect(await checkWebPayment({ order: course, transactionID: 7001, registeredAt: 0 })).toMatchObject({
    kind,
  });
});
