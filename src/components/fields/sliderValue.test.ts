import { expect, it } from 'vitest';
import { fractionOf, snap } from './sliderValue';

const price = { minimumValue: 155, maximumValue: 1000, step: 10 };

it.each([
  ['the nearest step', 172, price, 175],
  ['the left end', 100, price, 155],
  ['the right end, which no step hits', 1000, price, 1000],
  ['any value without a step', 1.25, { minimumValue: 0, maximumValue: 5 }, 1.25],
  ['the only value there is', 3, { minimumValue: 0, maximumValue: 0, step: 1 }, 0],
])('takes %s', (_, position, range, value) => {
  expect(snap(position, range)).toBe(value);
});

it('keeps the thumb on the track', () => {
  expect([0, 155, 577.5, 2000].map((value) => fractionOf(value, price))).toEqual([0, 0, 0.5, 1]);
  expect(fractionOf(0, { minimumValue: 0, maximumValue: 0 })).toBe(0);
});
