/*
 * Tests how a student's transaction history tells whether a payment attempt went through. The
 * builders make charges, deposits and receipts at offsets in milliseconds from one sending time.
 * The first table asks whether a wallet or card attempt shows in the history; the second asks what
 * a deposit on the web has led to.
 */
import { expect, it } from 'vitest';
import type { StudentTransaction, TransactionPlatform } from '@/net/records';
import { DAY } from '@/tools/durations';
import { showsAttempt, traceOfWebPayment } from './ownPayment';

const sentAt = 10 * DAY;

/** A charge settled `after` milliseconds after the payment was sent. */
const charge = (after: number): StudentTransaction => ({
  Action: 'CM',
  Status: 1,
  Amount: 750,
  ApplyDate: sentAt + after,
  LastUpdate: sentAt + after,
});
const paidIn = (Platform: TransactionPlatform, after: number): StudentTransaction => ({
  ...charge(after),
  Action: 'DP',
  Platform,
});
/**
 * Handed in a day before the payment was sent, so only its LastUpdate moves with `after`. That
 * makes an old receipt whose approval falls close to the attempt.
 */
const receipt = (after: number): StudentTransaction => ({ ...paidIn('FPS', after), ApplyDate: sentAt - DAY });

it.each<[string, StudentTransaction[], 'wallet' | 'card' | 'neither']>([
  ['a charge alone', [charge(50)], 'wallet'],
  ["a course's charge", [{ ...charge(50), Action: 'CR' }], 'wallet'],
  ['a charge with its deposit of no money', [paidIn('Scholarship', 49), charge(50)], 'wallet'],
  ['a charge beside a receipt that waits', [{ ...receipt(-5), Status: 0 }, charge(50)], 'wallet'],
  ['a charge after an earlier term', [receipt(-DAY), charge(1 - DAY), charge(50)], 'wallet'],
  ['a receipt approved meanwhile', [receipt(49), charge(50)], 'neither'],
  ['a receipt approved just as it went out', [receipt(-200), charge(50)], 'neither'],
  ['a charge from before', [charge(-1)], 'neither'],
  ['a card deposit', [paidIn('CreditCard', 49), charge(50)], 'card'],
  ['a card deposit, and a receipt after it', [paidIn('CreditCard', 49), charge(50), receipt(90)], 'card'],
  ['an earlier card deposit of the same sum', [paidIn('CreditCard', -2), charge(-1)], 'neither'],
  ['a card deposit of another sum', [{ ...paidIn('CreditCard', 49), Amount: 480 }, charge(50)], 'neither'],
  ['a card deposit that failed', [{ ...paidIn('CreditCard', 49), Status: 101 }], 'neither'],
])('%s', (_name, history, shown) => {
  // Both questions go to the same history, so each row also proves that the other method is not
  // recognised by mistake. The card is asked for 750, which is why the deposit of 480 counts as
  // neither.
  expect({
    wallet: showsAttempt(history, { platform: 'Scholarship', amount: 0, sentAt }),
    card: showsAttempt(history, { platform: 'CreditCard', amount: 750, sentAt }),
  }).toEqual({ wallet: shown === 'wallet', card: shown === 'card' });
});

it.each<[string, StudentTransaction[], object | undefined]>([
  ['has bought', [charge(51)], { charges: [charge(51)], isSecond: false }],
  ['comes after a charge of an earlier term', [charge(1 - DAY)], { charges: [], isSecond: false }],
  ['comes after a card has paid', [paidIn('CreditCard', 10), charge(11)], { charges: [], isSecond: true }],
  [
    'was begun first, but another one on the web has paid',
    [{ ...paidIn('AliPayBusiness', 20), LastUpdate: sentAt + 30 }, charge(31)],
    { charges: [], isSecond: true },
  ],
])('a payment on the web that %s', (_what, others, trace) => {
  // Applied for at sentAt and settled 50 ms later. A charge at 51 therefore belongs to it, while
  // one at 11 or 31 follows another deposit and makes this one the second.
  const web = { ...paidIn('AliPayBusiness', 0), LastUpdate: sentAt + 50 };
  expect(traceOfWebPayment([...others, web], sentAt)).toEqual(trace);
  // Asked from a day later, the same history holds no web deposit recent enough, so there is no
  // trace at all.
  expect(traceOfWebPayment([...others, web], sentAt + DAY)).toBeUndefined();
});
