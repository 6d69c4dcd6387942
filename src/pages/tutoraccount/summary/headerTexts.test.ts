/*
 * Pins responseText at the edges of its ranges, from missing and negative times up to exactly one
 * day.
 */
import { expect, test } from 'vitest';
import { MINUTE } from '@/tools/durations';
import { responseText } from './headerTexts';

test.each([
  [undefined, ''],
  [-1, ''],
  [30 * MINUTE - 1, '30分鐘內回覆'],
  [30 * MINUTE, '1小時內回覆'],
  [61 * MINUTE, '2小時內回覆'],
  [1439 * MINUTE, '24小時內回覆'],
  [1440 * MINUTE, '超過1日回覆'],
])('a response time of %s ms reads "%s"', (time, expected) => {
  expect(responseText(time)).toBe(expected);
});
