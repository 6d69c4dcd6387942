import { afterAll, beforeAll, describe, expect, it } from 'vitest';
import { setClock } from '@/platform/clock';
import { getDateInMsFromDateString, getFormattedDateString } from './dates';

const NOON = Date.UTC(2026, 11, 26, 4);
const HOUR = 3_600_000;

beforeAll(() => setClock(NOON));
afterAll(() => setClock(Date.now()));

describe('dates, wherever the phone is', () => {
  it.each([
    [NOON, 'YYYY-MM-DD HH:mm', '2026-12-26 12:00'],
    [NOON + 12 * HOUR, 'MM月DD日(dd) hh:mm a', '12月27日(Su) 12:00 am'],
    [null, 'YYYY-MM-DD', '1970-01-01'],
    [undefined, 'YYYY-MM-DD', undefined],
  ])('%s as %s is %s', (time, pattern, text) => expect(getFormattedDateString(time, pattern)).toBe(text));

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
