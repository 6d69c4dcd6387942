/*
 * Checks the slider's arithmetic without drawing one: rounding to steps, gestures and the place on
 * the track.
 */
import { expect, it } from 'vitest';
import { adjusted, fractionOf, snap } from './sliderValue';

/**
 * The range is 845 long, so steps of 10 from 155 reach 995 and miss 1000.
 */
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

// In the second case 815 steps are over the limit of 200. A twentieth is 40.75, rounded up to 50.
it.each([
  ['by its step', 175, price, [165, 185]],
  ['by a round part of very many steps', 400, { minimumValue: 0, maximumValue: 815, step: 1 }, [350, 450]],
  ['by a twentieth if it has no steps', 5, { minimumValue: 0, maximumValue: 10 }, [4.5, 5.5]],
  ['no further than to the end', 155, price, [155, 165]],
] as const)('a gesture moves the thumb %s', (_, value, range, moved) => {
  expect([adjusted(value, -1, range), adjusted(value, 1, range)]).toEqual(moved);
});

it('keeps the thumb on the track', () => {
  expect([0, 155, 577.5, 2000].map((value) => fractionOf(value, price))).toEqual([0, 0, 0.5, 1]);
  // A range without length must give 0, as the division would be 0 / 0.
  expect(fractionOf(0, { minimumValue: 0, maximumValue: 0 })).toBe(0);
});
