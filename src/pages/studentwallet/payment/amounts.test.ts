/*
 * Pins down the payment arithmetic with worked sums: what is due for lessons and courses, what a
 * payment earns, which payments a case explains, what a booking costs and which scholarship is
 * suggested. The functions are pure, so each test passes plain figures and needs no setup.
 */
import { expect, test } from 'vitest';
import type { CoursePayment } from '@/managers/routeParams/studentwallet';
import type { CaseRecord, StudentTransactionHistoryEntry } from '@/net/records';
import {
  amountToPay,
  billOf,
  bookingFee,
  courseAmount,
  getPlatformCharge,
  isPaymentOf,
  lastDiscount,
  NO_DISCOUNT,
} from './amounts';

/**
 * Builds a discount from scholarship alone, keeping the rule that only one kind of discount
 * applies.
 */
const scholarship = (dollars: number) => ({ ...NO_DISCOUNT, scholarship: dollars });

// 1800 less 2000 stops at 0, and a balance of -200 raises 1800 to 2000. In floating point, 100.3 -
// 100.1 isn't exactly 0.2, so the last line fails without the rounding to cents.
test('the amount is never negative, a debt adds to it, and cents leave no dust', () => {
  expect(amountToPay(1800, 0, scholarship(2000))).toBe(0);
  expect(amountToPay(1800, -200, NO_DISCOUNT)).toBe(2000);
  expect(amountToPay(100.3, 100.1, NO_DISCOUNT)).toBe(0.2);
});

// A balance of 500 covers the price of 398, but the 102 left over doesn't reach the add-on, so 60
// stays due. The referral takes 100 off, giving 298, and stops at 0 when the wallet has already
// paid the price.
test("a course's add-ons are paid beside the wallet, and a referral never pays the student", () => {
  const course: CoursePayment = { Code: 'A', CaseType: 6, Price: 398 };
  const referral = { ...NO_DISCOUNT, referralID: 7 };
  const AdditionItem = [{ Code: 'N', Title: '筆記', Price: 60, Status: 0 }];
  expect(courseAmount({ ...course, AdditionItem }, 500, NO_DISCOUNT)).toBe(60);
  expect(courseAmount(course, 0, referral)).toBe(298);
  expect(courseAmount(course, 500, referral)).toBe(0);
});

// The first three rows leave 1500, which earns 2, 2.5 and 3 percent. The unknown count takes the
// highest rate, and a discount above the tuition earns nothing.
test.each([
  [100, 4, 30],
  [100, 8, 37.5],
  [100, undefined, 45],
  [2000, 4, 0],
])('a tuition of 1600 less %s in %s lessons earns %s', (off, count, charge) => {
  expect(getPlatformCharge(1600, scholarship(off), count)).toBe(charge);
});

// The tuition is 250 × 1.5 × 2 = 750. It may match the bare amount, whatever its sign, or the
// amount with its discounts added back, as in 630 + 120. A payment of 750 with a coupon of 50
// passes by the bare amount, though the sum with the coupon is 800.
test.each([
  [{ Amount: 750 }, true],
  [{ Amount: -750 }, true],
  [{ Amount: 630, ScholarshipApplied: 120 }, true],
  [{ Amount: 750, CouponPrice: 50 }, true],
  [{ Amount: 1080 }, false],
])('whether two lessons of 1.5 hours at $250 explain the payment %o: %s', (payment, explains) => {
  const paidCase = { CaseType: 5, Price: 250, HourPerLesson: 1.5, NumOfClass: 2 } as CaseRecord;
  expect(isPaymentOf({ Action: 'CM', Status: 1, ApplyDate: 1, ...payment }, paidCase)).toBe(explains);
});

// The first period is rounded up per lesson, not on the total: 1800 / 4 × 0.85 = 382.5 becomes
// 383, and four of those make 1532 rather than 1530.
test('a premium booking costs by its kind', () => {
  expect((['renewal', 'firstPeriod', 'trial'] as const).map((kind) => bookingFee(1800, kind))).toEqual([
    1800, 1532, 720,
  ]);
});

// The rows are out of order on purpose: the one with LastUpdate 3 must win, wherever it stands.
// Holding 21 suggests its 20, but holding exactly 20 suggests nothing.
test("the latest transaction's scholarship is suggested only while more than that is held", () => {
  const row = (LastUpdate: number, ScholarshipApplied: number): StudentTransactionHistoryEntry => ({
    TransactionStudent: { Action: 'DP', Status: 0, Amount: 1, ApplyDate: 1, LastUpdate, ScholarshipApplied },
  });
  const history = [row(1, 10), row(3, 20), row(2, 5)];
  expect([21, 20].map((held) => lastDiscount(history, held).scholarship)).toEqual([20, 0]);
});

// The first bill still leaves 750 - 100 - 500 = 150 to pay. The others come to 0, and fromOwnMoney
// stays 750 however wallet and scholarship share it; only the coupon of 50 lowers it, to 700.
test('where nothing is left to pay, the sum is what wallet and scholarship pay together', () => {
  const billWith = (balance: number, held: number, couponValue = 0) =>
    billOf((money, discount) => amountToPay(750, money, discount), balance, {
      ...scholarship(held),
      couponValue,
    });
  expect(billWith(100, 500)).toMatchObject({ amount: 150 });
  expect([billWith(750, 0), billWith(400, 500), billWith(0, 1000), billWith(700, 0, 50)]).toEqual([
    { amount: 0, fromOwnMoney: 750 },
    { amount: 0, fromOwnMoney: 750 },
    { amount: 0, fromOwnMoney: 750 },
    { amount: 0, fromOwnMoney: 700 },
  ]);
});
