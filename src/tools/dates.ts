import dayjs, { type Dayjs } from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import utc from 'dayjs/plugin/utc';
import { now } from '@/platform/clock';

dayjs.extend(utc);
dayjs.extend(customParseFormat);

const HONG_KONG_OFFSET_MINUTES = 8 * 60;

/** A time as a Hong Kong calendar shows it, wherever the phone is. */
export const inHongKong = (time: number = now()): Dayjs =>
  dayjs.utc(time).utcOffset(HONG_KONG_OFFSET_MINUTES);

/** Formats milliseconds since the epoch; null counts as 0, and what is no number comes back unchanged. */
export const getFormattedDateString = <T>(time: T, pattern: string): string | T => {
  const milliseconds = time === null ? 0 : time;
  return typeof milliseconds === 'number' && Number.isFinite(milliseconds)
    ? inHongKong(milliseconds).format(pattern)
    : time;
};

/** Milliseconds since the epoch that a text gives under a pattern; what the pattern lacks is today's. */
export const getDateInMsFromDateString = (text: string, pattern: string): number => {
  const missing = ['YYYY', 'MM', 'DD'].slice(
    0,
    pattern.includes('YYYY') ? 0 : pattern.includes('MM') ? 1 : pattern.includes('DD') ? 2 : 3,
  );
  const lead = missing.join(' ');
  const parsed = lead
    ? dayjs.utc(`${inHongKong().format(lead)} ${text}`, `${lead} ${pattern}`)
    : dayjs.utc(text, pattern);
  return parsed.valueOf() - HONG_KONG_OFFSET_MINUTES * 60_000;
};

export const getDateFromDateString = (text: string, pattern: string): Date =>
  new Date(getDateInMsFromDateString(text, pattern));
