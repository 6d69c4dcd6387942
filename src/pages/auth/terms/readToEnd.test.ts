/*
 * Checks `hasReachedEnd` on both sides of its limit: with 500 visible of 2000, a sum of 1979 falls
 * short of 1980 and 1980 meets it. Short and unmeasured texts are covered too.
 */
import { expect, it } from 'vitest';
import { hasReachedEnd } from './readToEnd';

it.each([
  ['the top of a long text', { visibleHeight: 500, offset: 0, contentHeight: 2000 }, false],
  ['21 points before the end', { visibleHeight: 500, offset: 1479, contentHeight: 2000 }, false],
  ['20 points before the end', { visibleHeight: 500, offset: 1480, contentHeight: 2000 }, true],
  ['a text that fits', { visibleHeight: 500, offset: 0, contentHeight: 400 }, true],
  ['a text whose height is not known yet', { visibleHeight: 500, offset: 0, contentHeight: 0 }, false],
])('at %s: %o -> %s', (_, position, expected) => {
  expect(hasReachedEnd(position)).toBe(expected);
});
