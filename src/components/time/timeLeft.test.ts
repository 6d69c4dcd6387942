/*
 * Checks how a number of seconds is split into units, with the default units and with given ones.
 */
import { expect, it } from 'vitest';
import { fittingUnits, splitTime } from './timeLeft';

const counts = (seconds: number, units = fittingUnits(seconds)) =>
  splitTime(seconds, units).map(({ count }) => count);

it('shows days only above one day, and loses none where no days are shown', () => {
  // 90,061 is 86,400 + 3600 + 60 + 1, one of each unit.
  expect(counts(90_061)).toEqual([1, 1]);
  // Exactly one day isn't above a day, so it shows as 24 hours.
  expect(counts(86_400)).toEqual([24, 0]);
  expect(counts(172_799, ['hours', 'minutes'])).toEqual([47, 59]);
  expect(counts(90_061, ['days', 'hours', 'minutes', 'seconds'])).toEqual([1, 1, 1, 1]);
});
