/*
 * Checks formatting and parsing against a fixed noon in Hong Kong, then compares a whole year,
 * hour by hour, with the platform's own Hong Kong clock while the process runs in other time
 * zones.
 */
import { afterAll, beforeAll, describe, expect, it, onTestFinished, vi } from 'vitest';
import { setClock } from '@/platform/clock';
import { getDateInMsFromDateString, getFormattedDateString, inHongKong } from './dates';
import { HOUR } from './durations';

/**
 * Months count from 0 and Hong Kong is eight hours ahead of UTC, so this is noon on 26 December
 * 2026 there.
 */
const NOON = Date.UTC(2026, 11, 26, 4);

beforeAll(() => setClock(NOON));
afterAll(() => setClock(Date.now()));

describe('dates, wherever the phone is', () => {
  it.each([
    [NOON, 'YYYY-MM-DD HH:mm', '2026-12-26 12:00'],
    [NOON + 12 * HOUR, 'MM月DD日(dd) hh:mm a', '12月27日(Su) 12:00 am'],
    [null, 'YYYY-MM-DD', '1970-01-01'],
    [undefined, 'YYYY-MM-DD', undefined],
  ])('%s as %s is %s', (time, pattern, text) => expect(getFormattedDateString(time, pattern)).toBe(text));

  // Parts may touch, as in 20261227, and 24:00 is the next midnight. 31 February would roll over
  // into March, so it gives NaN.
  it.each([
    ['2026-12-26', 'YYYY-MM-DD', NOON - 12 * HOUR],
    ['01:30 pm', 'hh:mm a', NOON + 1.5 * HOUR],
    ['12:05 am', 'hh:mm a', NOON - 12 * HOUR + 5 * 60_000],
    ['24:00', 'HH:mm', NOON + 12 * HOUR],
    ['27/12', 'DD/MM', NOON + 12 * HOUR],
    ['20261227', 'YYYY-MM-DD', NOON + 12 * HOUR],
    ['2026/12/6 9:00', 'YYYY/MM/DD HH:mm', NOON - 20 * 24 * HOUR - 3 * HOUR],
    ['no date', 'YYYY-MM-DD', Number.NaN],
    ['2026-02-31', 'YYYY-MM-DD', Number.NaN],
    ['2026-13-01', 'YYYY-MM-DD', Number.NaN],
    ['25:70', 'HH:mm', Number.NaN],
  ])('%s under %s', (text, pattern, time) => expect(getDateInMsFromDateString(text, pattern)).toBe(time));
});

describe.each(['Europe/London', 'America/New_York', 'Australia/Lord_Howe'])('a phone in %s', (zone) => {
  // The Swedish locale writes dates as 2027-01-31 09:00, the same form as the pattern below.
  const hongKongClock = new Intl.DateTimeFormat('sv', {
    timeZone: 'Asia/Hong_Kong',
    dateStyle: 'short',
    timeStyle: 'short',
  });

  it('keeps Hong Kong time through a year, whenever its own clocks change', () => {
    vi.stubEnv('TZ', zone);
    onTestFinished(() => void vi.unstubAllEnvs());
    // Makes sure that the stubbed zone is in force: one without clock changes, such as UTC, would
    // fail here.
    expect(new Date(2027, 0).getTimezoneOffset()).not.toBe(new Date(2027, 6).getTimezoneOffset());
    const wrong: string[] = [];
    for (let time = Date.UTC(2027, 0); time < Date.UTC(2028, 0); time += HOUR) {
      const shown = hongKongClock.format(time);
      const date = inHongKong(time);
      const isRight =
        date.format('YYYY-MM-DD HH:mm') === shown &&
        date.startOf('day').valueOf() === Date.parse(`${shown.slice(0, 10)}T00:00+08:00`) &&
        date.add(1, 'day').valueOf() === time + 24 * HOUR;
      if (!isRight) wrong.push(shown);
    }
    expect(wrong).toEqual([]);
  });
});
