/*
 * Tests the labels for ages, remaining times and dates against a clock that stands still, then the
 * two ways of numbering week days. Most cases sit on or one millisecond beside a limit, where
 * rounding would show.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { DAY, HOUR, MINUTE } from '@/tools/durations';
import { dateLabels } from './dateLabels';
import { getWeekDay, weekDayData } from './weekDays';

/**
 * The offset is written out so that the moment is the same in whatever time zone the tests run.
 */
const NOW = Date.parse('2024-03-05T12:00:00+08:00');

beforeEach(() => {
  // Only `Date` is replaced; real timers keep running.
  vi.useFakeTimers({ now: NOW, toFake: ['Date'] });
});
afterEach(() => {
  vi.useRealTimers();
});

describe('ages', () => {
  // One millisecond less than a day still counts as 23 hours and as 0 days online. A time in the
  // future has a negative age, which reads as just now and is raised to 0 days.
  it.each([
    [NOW - DAY, '1日前', 1],
    [NOW - 8 * DAY, '8日前', 8],
    [NOW - DAY + 1, '23小時前', 0],
    [String(NOW - HOUR), '1小時前', 0],
    [NOW - HOUR + 1, '剛剛', 0],
    [NOW + HOUR, '剛剛', 0],
    ['yesterday', null, null],
    [undefined, null, null],
    [null, null, null],
  ])('%s was %s, online %s days ago', (time, age, days) => {
    expect(dateLabels.getNumberOfDay(time)).toBe(age);
    expect(dateLabels.getOnlineStatus(time)).toBe(days);
  });
});

describe('getReleaseTime', () => {
  // Seconds are dropped and parts of zero left out. For a time in the past each part is negative
  // or zero, so nothing remains.
  it.each([
    [DAY + 2 * HOUR + 30 * MINUTE + 59_000, '1天2小時30分鐘'],
    [DAY + 5 * MINUTE, '1天5分鐘'],
    [2 * HOUR, '2小時'],
    [MINUTE - 1, ''],
    [-90 * MINUTE, ''],
  ])('%s ms from now reads %s', (remaining, text) => {
    expect(dateLabels.getReleaseTime(NOW + remaining)).toBe(text);
  });

  it('is empty for a tutor who is not banned', () => {
    expect(dateLabels.getReleaseTime(-1)).toBe('');
  });
});

describe('getDateDisplayString', () => {
  // The 日 of a date is added by the one after it: "2024年3月5", ", 12", "日, 4月2", "日, 2025年1月7" and
  // a last "日". The second case has equal months in different years, so the year must be compared
  // first.
  it.each([
    [['2024-03-05', '2024-03-12', '2024-04-02', '2025-01-07'], '2024年3月5, 12日, 4月2日, 2025年1月7日'],
    [['2024-12-31', '2025-12-31'], '2024年12月31日, 2025年12月31日'],
    [['2024-03-05', '2024-03-05'], '2024年3月5, 5日'],
    [[], ''],
  ])('%j reads %s', (dates, text) => {
    // Five past midnight in Hong Kong is still the day before in UTC, so labels made in the wrong
    // zone would be a day off.
    const justAfterMidnight = dates.map((date) => Date.parse(`${date}T00:05:00+08:00`));
    expect(dateLabels.getDateDisplayString(justAfterMidnight)).toBe(text);
  });
});

describe('week days', () => {
  it('count from Monday in the reference table and from Sunday in dates', () => {
    // In the table Sunday is 7, and the unknown 0 comes back as it is. The other function takes 0
    // to 6 and gives undefined for 7.
    expect([weekDayData.getWeekDay('7'), weekDayData.getWeekDay(7, true)]).toEqual(['星期日', '日']);
    expect(weekDayData.getWeekDay('0')).toBe('0');
    expect([getWeekDay(0), getWeekDay(6), getWeekDay(7)]).toEqual(['日', '六', undefined]);
  });
});
