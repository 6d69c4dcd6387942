/*
 * Checks on nested rows which nulls are removed in place.
 */
import { expect, it } from 'vitest';
import { dropNulls } from './dropNulls';

it('takes null for a missing value wherever it stands, but not where it says something', () => {
  const rows = [{ LessonDateTime: null, Terms: [{ Time: null, Price: 0 }], CouponDetail: null }, null];
  dropNulls(rows);
  expect(rows).toEqual([{ Terms: [{ Price: 0 }], CouponDetail: null }, null]);
  // `toEqual` takes an undefined member for a missing one, so real removal is checked here.
  expect(rows[0]).not.toHaveProperty('LessonDateTime');
});
