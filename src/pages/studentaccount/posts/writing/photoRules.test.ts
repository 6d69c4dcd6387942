/*
 * Checks the scale factors around the limit of 1000 pixels and how taps change a selection.
 */
import { expect, it } from 'vitest';
import { scaleFactor, toggled } from './photoRules';

// `toBe` can compare exactly, as powers of 0.75 this small have no rounding error. The last case
// takes five steps.
it.each([
  [1000, 1000, 1],
  [10, 1001, 0.75],
  [1334, 500, 0.5625],
  [4032, 3024, 0.2373046875],
])('scales %i by %i with %f', (width, height, factor) => expect(scaleFactor({ width, height })).toBe(factor));

// With room for 2, the selection runs c, then c a; b is refused, the second c removes c, and b
// then fits behind a.
it('keeps the order of picking, and takes no photo beyond the most', () => {
  const taps = ['c', 'a', 'b', 'c', 'b'].map((id) => ({ id }));
  expect(taps.reduce<readonly { id: string }[]>((picked, photo) => toggled(picked, photo, 2), [])).toEqual([
    { id: 'a' },
    { id: 'b' },
  ]);
});
