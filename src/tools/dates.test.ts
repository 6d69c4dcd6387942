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
    ['27/12', 'DD/MM', NOON + 12 * HOUR],
    ['no date', 'YYYY-MM-DD', Number.NaN],
  ])('%s under %s', (text, pattern, time) => expect(getDateInMsFromDateString(text, pattern)).toBe(time));
});
