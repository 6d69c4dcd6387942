/*
 * Checks how taps on the week grid change the marked ranges, including merging, splitting and
 * clearing.
 */
import { expect, it } from 'vitest';
import type { WeeklyTimeSlots } from '@/net/records';
import { halvesOf, toggleBlock } from './weekMarks';

// A range that ends at midnight is written 2400, not 0. The fourth case shows that a half-marked
// cell is cleared rather than filled.
it.each<[WeeklyTimeSlots, number, 30 | 60, WeeklyTimeSlots]>([
  [{}, 2300, 60, { 1: [[2300, 2400]] }],
  [{}, 1430, 30, { 1: [[1430, 1500]] }],
  [{ 1: [[900, 1000]] }, 1000, 60, { 1: [[900, 1100]] }],
  [{ 1: [[930, 1000]] }, 900, 60, {}],
  [
    { 1: [[900, 1200]] },
    1000,
    60,
    {
      1: [
        [900, 1000],
        [1100, 1200],
      ],
    },
  ],
])('in %j a tap on Monday at %i in cells of %i minutes gives %j', (week, time, length, changed) => {
  expect(toggleBlock(week, [1], halvesOf(time, length))).toEqual(changed);
});

// The second tap covers days 0 and 1, though only day 0 is marked.
it('a heading fills an empty day, and a time label clears its row when any day has it', () => {
  const week = toggleBlock({}, [0]);
  expect(week).toEqual({ 0: [[600, 2400]] });
  expect(toggleBlock(week, [0, 1], halvesOf(600, 60))).toEqual({ 0: [[700, 2400]] });
});
