/*
 * Checks the price texts, the amount due and the payment deadline with small course records,
 * without a server or a real clock.
 */
import { expect, it } from 'vitest';
import type { CourseRecord } from '@/net/records';
import { HOUR } from '@/tools/durations';
import { amountDue, getRealCoursePreviousPrice, getRealCoursePrice, paymentDeadlineOf } from './coursePrice';

/**
 * A fixed moment; the tests depend only on distances from it.
 */
const NOW = Date.UTC(2027, 0, 2, 23, 30);

const course = (fields: Partial<CourseRecord>): CourseRecord => ({ Code: 'C1', ...fields });

// The third value is the struck price, empty when there is none. In the last row an old student's
// price is 300 - 300 = 0, which shows as $0 and not as free, with 300 struck through. Without the
// discount, both prices are 300, so none is struck.
it.each<[Partial<CourseRecord>, string, string]>([
  [{ Price: 300, Lesson: 1 }, '$300/堂', ''],
  [{ Price: 300, PreviousPrice: 500, Lesson: 4 }, '$300/4堂', '$500/4堂'],
  [{ Price: 0 }, '免費', ''],
  [{ Price: 300, PreviousPrice: 0, Lesson: 4, isOldStudent: 1 }, '$300/4堂', ''],
  [
    { Price: 300, PreviousPrice: 0, Lesson: 4, isOldStudent: 1, DiscountOldStudent: 300 },
    '$0/4堂',
    '$300/4堂',
  ],
])('%j costs %s', (fields, price, previous) => {
  expect([getRealCoursePrice(course(fields)), getRealCoursePreviousPrice(course(fields))]).toEqual([
    price,
    previous,
  ]);
});

it("gives the early bird's discount only before its deadline by the server's clock", () => {
  const early = course({ Price: 300, DiscountEarlyBird: 50, EarlyBirdDeadline: NOW });
  // One millisecond before the deadline 300 - 50 = 250 is due. At the deadline itself, or without
  // a time, it is the full 300.
  expect([amountDue(early, NOW - 1), amountDue(early, NOW), amountDue(early)]).toEqual([250, 300, 300]);
});

it('leaves a day after the registration to pay, unless the course says otherwise', () => {
  // A payment deadline of 0 counts as not set, so the day is added to the registration's deadline.
  expect(paymentDeadlineOf(course({ PaymentDeadline: 0, RegisterDeadline: NOW }))).toBe(NOW + 24 * HOUR);
});
