/*
 * Checks on nested rows which nulls `readEmptyValues` deletes.
 */
import { expect, it } from 'vitest';
import { readEmptyValues } from './emptyValues';

it('takes null for a missing value wherever it stands, but not where it says something', () => {
  const rows = [{ LessonDateTime: null, Terms: [{ Time: null, Price: 0 }], CouponDetail: null }, null];
  readEmptyValues(rows);
  expect(rows).toEqual([{ Terms: [{ Price: 0 }], CouponDetail: null }, null]);
  // Needed because `toEqual` would also accept a member that is merely undefined.
  expect(rows[0]).not.toHaveProperty('LessonDateTime');
});
