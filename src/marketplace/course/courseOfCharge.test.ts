/*
 * Checks that `courseOfCharge` names a course only if price and time leave one possible match.
 * Each row gives the charges, the courses and the expected code, where undefined means that no
 * course may be named.
 */
import { expect, it } from 'vitest';
import type { CourseRecord, StudentTransaction } from '@/net/records';
import { courseOfCharge } from './courseOfCharge';

/**
 * Paid for by default, with notes for 80: a course of 480 therefore also fits a charge of 560.
 */
const course = (Code: string, Price: number, CreateTime: number, Status = 99): CourseRecord => ({
  Code,
  StudentInfo: [{ Status, Price, CreateTime, AdditionItem: [{ Code: 'n', Title: '', Price: 80, Status }] }],
});
const charge = (Amount: number, more: Partial<StudentTransaction> = {}): StudentTransaction => ({
  ...{ Action: 'CM', Status: 1, ApplyDate: 100, Amount },
  ...more,
});

// The row with discounts adds up to 400 + 50 + 30 = 480, the full price.
it.each<[string, StudentTransaction[], CourseRecord[], string | undefined]>([
  ['its price', [charge(480)], [course('A', 480, 50), course('B', 360, 50)], 'A'],
  ['its price with the notes', [charge(560)], [course('A', 480, 50)], 'A'],
  [
    'its price before discounts',
    [charge(400, { CouponPrice: 50, ScholarshipApplied: 30 })],
    [course('A', 480, 50)],
    'A',
  ],
  ['the price of two courses', [charge(480)], [course('A', 480, 50), course('B', 480, 60)], undefined],
  ['the price of another charge', [charge(480), charge(480)], [course('A', 480, 50)], undefined],
  ['the price of a later registration', [charge(480)], [course('A', 480, 150)], undefined],
  ['the price of an unpaid registration', [charge(480)], [course('A', 480, 50, 0)], undefined],
])('a charge of %s', (_name, charges, courses, Code) => {
  // Only the first charge is looked up; further ones serve as rivals for the same course.
  const [first] = charges;
  expect(first && courseOfCharge(first, charges, courses)?.Code).toBe(Code);
});
