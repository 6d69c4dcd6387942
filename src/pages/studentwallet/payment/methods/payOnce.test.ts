/*
 * Runs payOnce and checkWebPayment against a mocked ask, so no request reaches a server. The first
 * table pays once per row and checks three things: the outcome, that the payment request was the
 * first and only one of its service, and whether a lookup followed it. The second table queues
 * replies and checks that the web payment's check asks exactly once for each of them.
 */
import { expect, it, vi } from 'vitest';
import type { ServerRequest } from '@/net/envelope';
import { done } from '@/net/results';
import { AppStatusManager } from '@/session/AppStatusManager';
import { NO_DISCOUNT } from '../amounts';
import type { Order } from './order';
import { checkWebPayment, payOnce } from './payOnce';

/**
 * The mock factory is hoisted above the imports, so the function it uses must be hoisted too.
 */
const { ask } = vi.hoisted(() => ({ ask: vi.fn() }));
vi.mock('@/net/ask', () => ({ ask, createUniqueID: () => 1 }));
vi.spyOn(AppStatusManager, 'getId').mockReturnValue(1001);

const LOST = { kind: 'noConnection' };
const REFUSED = { kind: 'refused', code: -1806 };

const bill = { amount: 480, fromOwnMoney: 480, discount: NO_DISCOUNT };
const lessons: Order = { ...bill, kind: 'usual', caseDetail: { ID: 3001, TID: 2001 } };
const course: Order = { ...bill, kind: 'usual', caseDetail: { Code: 'ENG01' } };
const booking: Order = { ...bill, kind: 'premium', caseDetail: { TID: 2001 } };

const room = (Status: number) => done([{ Status }]);
/**
 * Without arguments the list of additional items is empty, so nothing is left unpaid.
 */
const registration = (...AdditionItem: object[]) => done([{ StudentInfo: [{ Status: 99, AdditionItem }] }]);

it.each<[string, Order, object, object | undefined, 'done' | 'refused' | 'noConnection']>([
  ['lessons that are matched', lessons, LOST, room(99), 'done'],
  ['lessons that still wait', lessons, LOST, room(3), 'noConnection'],
  ["lessons that can't be looked up", lessons, LOST, REFUSED, 'noConnection'],
  ['a course that is paid', course, LOST, registration(), 'done'],
  ['a course whose notes are unpaid', course, LOST, registration({ Status: 0 }), 'noConnection'],
  ['a booking, which nothing shows', booking, LOST, undefined, 'noConnection'],
  ["a refused payment, which isn't looked up", lessons, REFUSED, undefined, 'refused'],
  ['a payment that never left', lessons, { ...LOST, neverLeft: true }, undefined, 'noConnection'],
])('a payment goes out once: %s', async (_name, order, reply, record, kind) => {
  // Waits built on setTimeout would otherwise hold up the test in real time.
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  const asked: string[] = [];
  ask.mockImplementation(async ({ MID }: ServerRequest) => {
    asked.push(MID.service);
    return MID.service === 'addStudentTransaction' ? reply : record;
  });
  // Not awaited yet: the faked timers must run first, or a wait inside payOnce would never end.
  const outcome = payOnce(order, 'CreditCard', 'token');
  await vi.runAllTimersAsync();
  expect(await outcome).toMatchObject({ kind });
  expect(asked.lastIndexOf('addStudentTransaction')).toBe(0);
  // A row with an undefined record expects no lookup at all.
  expect(asked.length > 1).toBe(record !== undefined);
  vi.useRealTimers();
});

it.each([
  ['a yes', [done('')], 'done'],
  ['a no', [REFUSED], 'refused'],
  ['a lost answer, then a yes', [LOST, done('')], 'done'],
  ['a lost answer, then a no', [LOST, REFUSED], 'noConnection'],
])('the check of a web payment brings %s', async (_name, replies, kind) => {
  // Drops the calls and the implementation left by the first table, which would spoil the count
  // below.
  ask.mockReset();
  for (const reply of replies) ask.mockResolvedValueOnce(reply);
  expect(await checkWebPayment({ transactionID: 7001, amount: 480, registeredAt: 0 })).toMatchObject({
    kind,
  });
  expect(ask).toHaveBeenCalledTimes(replies.length);
});
