/*
 * Checks how a premium tutor's hours become stored ranges, how stored ranges become hours again,
 * and which hours count as offered. The cases cover unsorted hours, the full day, no hours,
 * overlapping ranges and ranges that are incomplete.
 */
import { describe, expect, it } from 'vitest';
import { isHourOffered, PREMIUM_HOURS, readPremiumHours, writePremiumHours } from './premiumHours';

describe("a premium tutor's hours", () => {
  it.each([
    [[1100, 800, 900], '800,900 1100,1100'],
    [PREMIUM_HOURS, '800,2300'],
    [[], ''],
  ])('writes %j as runs', (hours, runs) => {
    const week = writePremiumHours({ 1: hours });
    expect(week[1]?.join(' ')).toBe(runs);
    // Hours are given for day 1 alone, so a length of 7 shows that the other days are added.
    expect(Object.keys(week)).toHaveLength(7);
  });

  // The first case expands to 800, 900, 1000 and 900, 1000, 1100; the doubles fall away and one
  // run remains. A backward range such as [1400,1200] gives no hours.
  it.each([
    ['[[800,1000],[900,1100]]', '[[800,1100]]'],
    ['[[1200],[1400,1200],[]]', '[[1200,1200]]'],
    ['[[830,1030]]', '[[830,1030]]'],
    ['[[700,900]]', '[[700,900]]'],
  ])('reads %s and writes it back as %s', (stored, written) => {
    const week = writePremiumHours(readPremiumHours({ 1: JSON.parse(stored) }));
    expect(JSON.stringify(week[1])).toBe(written);
  });

  it('offers the last hour of a range too, on its own day only', () => {
    const offered = (day: number) =>
      PREMIUM_HOURS.filter((hour) => isHourOffered({ 1: [[900, 1100]] }, day, hour));
    expect([offered(1), offered(2)]).toEqual([[900, 1000, 1100], []]);
  });
});
