/*
 * Tests the discount periods at their edges, to the millisecond. At exactly 48 hours two final
 * calls overlap and the earlier one, with the lower discount of 10, wins.
 */
import { expect, it } from 'vitest';
import { HOUR } from '@/tools/durations';
import { finalCallAt, isEarlyBird } from './feeDiscounts';

it.each([
  [2 * HOUR - 1, true, undefined],
  [2 * HOUR, false, undefined],
  [36 * HOUR - 1, false, undefined],
  [36 * HOUR, false, 10],
  [48 * HOUR, false, 10],
  [48 * HOUR + 1, false, 20],
  [72 * HOUR, false, 20],
  [168 * HOUR, false, 50],
  [168 * HOUR + 1, false, undefined],
])('at an age of %i ms the early bird is %s and the final call gives %s', (age, isEarly, price) => {
  expect([isEarlyBird(age), finalCallAt(age)?.price]).toEqual([isEarly, price]);
});
