import { expect, test } from 'vitest';
import type { CoursePayment } from '@/managers/routeParams/studentwallet';
import { readWallet } from '@/marketplace/money/balance';
import type { StudentTransactionHistoryEntry } from '@/net/records';
import {
  amountToPay,
  bookingFee,
  courseAmount,
  freeMoney,
  getPlatformCharge,
  lastDiscount,
  NO_DISCOUNT,
  payFromWallet,
  scholarshipFor,
} from './amounts';

const scholarship = (dollars: number) => ({ ...NO_DISCOUNT, scholarship: dollars });

test('the amount is never negative, a debt adds to it, and cents leave no dust', () => {
  expect(amountToPay(1800, 0, scholarship(2000))).toBe(0);
  expect(amountToPay(1800, -200, NO_DISCOUNT)).toBe(2000);
  expect(amountToPay(100.3, 100.1, NO_DISCOUNT)).toBe(0.2);
});

test("a course's add-ons are paid beside the wallet, and a referral never pays the student", () => {
  const course: CoursePayment = { Code: 'A', CaseType: 6, Price: 398 };
  const referral = { ...NO_DISCOUNT, referralID: 7 };
  const AdditionItem = [{ Code: 'N', Title: '筆記', Price: 60, Status: 0 }];
  expect(courseAmount({ ...course, AdditionItem }, 500, NO_DISCOUNT)).toBe(60);
  expect(courseAmount(course, 0, referral)).toBe(298);
  expect(courseAmount(course, 500, referral)).toBe(0);
});

test.each([
  [100, 4, 30],
  [100, 8, 37.5],
  [100, undefined, 45],
  [2000, 4, 0],
])('a tuition of 1600 less %s in %s lessons earns %s', (off, count, charge) => {
  expect(getPlatformCharge(1600, scholarship(off), count)).toBe(charge);
});

test('a premium booking costs by its kind', () => {
  expect((['renewal', 'firstPeriod', 'trial'] as const).map((kind) => bookingFee(1800, kind))).toEqual([
    1800, 1532, 720,
  ]);
});

test("the latest transaction's scholarship is suggested only while more than that is held", () => {
  const row = (LastUpdate: number, ScholarshipApplied: number): StudentTransactionHistoryEntry => ({
    TransactionStudent: { Action: 'DP', Status: 0, Amount: 1, ApplyDate: 1, LastUpdate, ScholarshipApplied },
  });
  const history = [row(1, 10), row(3, 20), row(2, 5)];
  expect([21, 20].map((held) => lastDiscount(history, held, 750).scholarship)).toEqual([20, 0]);
  expect(lastDiscount(history, 30, 15).scholarship).toBe(15);
});

test('a wallet pays with what is free, and with what only a receipt for the same lessons holds', () => {
  const wallet = readWallet([
    { Balance: 1000, OnHoldBalance: 900, OnHoldBalanceDetail: [{ CID: 7, Amount: 900 }] },
  ]);
  const row = { Action: 'DP', Status: 0, Amount: 600, ApplyDate: 1, CID: 7 } as const;
  const free = (isReceiptWaiting?: true) =>
    freeMoney(wallet, 750, [{ TransactionStudent: { ...row, isReceiptWaiting } }]);
  expect([free(), free(true)]).toEqual([100, 250]);
});

test('whoever pays reads how much leaves the wallet, and loses no scholarship', () => {
  const left = (balance: number) => amountToPay(750, balance, scholarshipFor(750, 500));
  expect([-50, 0, 100, 400].map((balance) => payFromWallet(left, balance))).toEqual([
    { amount: 300, fromWallet: 0 },
    { amount: 250, fromWallet: 0 },
    { amount: 150, fromWallet: 100 },
    { amount: 0, fromWallet: 250 },
  ]);
  expect(scholarshipFor(750, 1000).scholarship).toBe(750);
});
