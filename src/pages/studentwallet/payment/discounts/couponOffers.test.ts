/*
 * Checks which payments a coupon fits, and what it is then worth. The tables run one coupon
 * against a case, a course and a premium booking, and then price coupons with fixed sums and
 * percentages.
 */
import { expect, test } from 'vitest';
import { cashOffer, couponOffer, fitsBooking, fitsPayment } from './couponOffers';

test.each([
  [{}, true, false, true],
  [{ CaseType: 7 }, true, true, false],
  [{ CaseType: 3 }, false, false, true],
  [{ CaseType: 6 }, false, true, false],
  [{ CaseType: 0 }, false, false, false],
  [{ CaseType: 7, StudentLevel: ['F4'] }, true, false, false],
  [{ StudentLevel: ['P1', 'P2'] }, false, false, true],
  [{ Status: 5 }, false, false, false],
])('the coupon %o fits a case: %s, a course: %s, a premium booking: %s', (marks, ...fits) => {
  const coupon = { Code: 'A', Status: 0, ...marks };
  // The order must match `fits`. The course has no Level, so a coupon limited to F4 fails there
  // although its CaseType fits.
  expect([
    fitsPayment(coupon, { CaseType: 5, Level: 'F4' }),
    fitsPayment(coupon, { CaseType: 6 }),
    fitsBooking(coupon),
  ]).toEqual(fits);
});

// For half of two lessons, 0.85 on 1600 gives 1600 * 0.15 / 2 = 120. For a course, 400 * (1 - 0.9)
// comes out just below 40 in floating point, so truncation gives 39.
test.each([
  [{ Price: 50 }, 1600, false, '$50', 50],
  [{ Discount: 0.85 }, 1600, false, '首堂85折', 120],
  [{ Discount: 0.55 }, 1600, false, '首堂55折', 360],
  [{ Discount: 0.9 }, 400, true, '90折', 39],
  [{}, 1600, false, '', 0],
])('%o on %s (course: %s) reads "%s" and is worth %s', (worth, price, isCourse, valueText, couponValue) => {
  expect(couponOffer({ Code: 'A', Name: '', ...worth }, price, isCourse)).toMatchObject({
    valueText,
    discount: { couponValue, couponCode: 'A', scholarship: 0 },
  });
});

test('where only cash counts, a percentage coupon is not offered', () => {
  expect(cashOffer({ Code: 'A', Name: '', Price: 0, Discount: 0.85 })).toBeUndefined();
});
