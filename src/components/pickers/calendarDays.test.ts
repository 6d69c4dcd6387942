/*
 * Checks that days follow the Hong Kong date while their stamps are 00:00 UTC, and how a month is
 * laid out and a tap changes the chosen days.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { dayStamp, daysAfterPress, monthStamp, weeksOfMonth } from './calendarDays';

const october = (day: number) => Date.UTC(2026, 9, day);

afterEach(() => vi.useRealTimers());

describe('the calendar', () => {
  it('counts days and months as Hong Kong does', () => {
    // This is still 16:30 on 31 December in UTC, so using the UTC date would give the wrong year.
    const newYear = Date.parse('2027-01-01T00:30+08:00');
    expect(dayStamp(newYear)).toBe(Date.UTC(2027, 0, 1));
    expect(monthStamp(Date.parse('2026-12-31T23:30+08:00'), 2)).toBe(Date.UTC(2027, 1, 1));
  });

  it.each([
    ['2026-02-10', 4, 0, 28],
    ['2026-08-31', 6, 6, 31],
    ['2028-02-01', 5, 2, 29],
  ])('lays out the month of %s in %i weeks', (date, count, blanks, days) => {
    // August 2026 begins on a Saturday: 6 blanks and 31 days make 37 cells, hence 6 weeks.
    const weeks = weeksOfMonth(Date.parse(date));
    expect(weeks).toHaveLength(count);
    expect(weeks.flat().findIndex(Boolean)).toBe(blanks);
    expect(weeks.flat().filter(Boolean)).toHaveLength(days);
  });

  it.each([
    ['sorts a day in', [12], 11, {}, [11, 12]],
    ['takes today', [], 10, {}, [10]],
    ['ignores yesterday, even before eight in the morning', [12], 9, {}, [12]],
    ['replaces the single day', [12], 14, { singleDayMode: true }, [14]],
    ['drops a chosen day, though past and at the limit', [3, 12], 3, { maxLesson: 2 }, [12]],
  ])('%s', (_, chosen, pressed, limits, after) => {
    // In UTC it is still 23:59 on the 9th, so a UTC today would accept the 9th.
    vi.setSystemTime('2026-10-10T07:59+08:00');
    expect(daysAfterPress(chosen.map(october), october(pressed), limits)).toEqual(after.map(october));
  });

  it('has no room beyond the limit', () => {
    expect(daysAfterPress([october(11)], october(12), { maxLesson: 1 })).toBe('full');
  });
});
