import dayjs, { type Dayjs } from 'dayjs';
import utc from 'dayjs/plugin/utc';
import { now } from '@/platform/clock';

dayjs.extend(utc);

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

/** The parts of a pattern that are read from a text, and what each looks like there. */
const PARTS = /YYYY|MM|DD|HH|hh|mm|a/g;
const shapeOf = (part: string): string => {
  if (part === 'YYYY') return '(\\d{4})';
  return part === 'a' ? '([ap]m)' : '(\\d{1,2})';
};

const readParts = (text: string, pattern: string): Record<string, string | undefined> | undefined => {
  const parts = pattern.match(PARTS) ?? [];
  const found = new RegExp(parts.map(shapeOf).join('\\D*?'), 'i').exec(text);
  return found ? Object.fromEntries(parts.map((part, index) => [part, found[index + 1]])) : undefined;
};

const hourOf = ({ HH, hh, a }: Record<string, string | undefined>): number => {
  if (hh === undefined) return Number(HH ?? 0);
  return (Number(hh) % 12) + (a?.toLowerCase() === 'pm' ? 12 : 0);
};

/**
 * Milliseconds since the epoch that a text gives under a pattern, whatever stands between its parts. A day, month
 * or year that the pattern lacks is today's; a text that gives no time, such as 31 February, gives no number.
 */
export const getDateInMsFromDateString = (text: string, pattern: string): number => {
  const parts = readParts(text, pattern);
  if (!parts) return Number.NaN;
  const today = inHongKong();
  const month = Number(parts.MM ?? today.month() + 1);
  const day = Number(parts.DD ?? today.date());
  const midnight = Date.UTC(Number(parts.YYYY ?? today.year()), month - 1, day);
  const [hour, minute] = [hourOf(parts), Number(parts.mm ?? 0)];
  const isDay = new Date(midnight).getUTCMonth() === month - 1 && new Date(midnight).getUTCDate() === day;
  if (!isDay || minute > 59 || hour * 60 + minute > 24 * 60) return Number.NaN;
  return midnight + (hour * 60 + minute - HONG_KONG_OFFSET_MINUTES) * 60_000;
};

export const getDateFromDateString = (text: string, pattern: string): Date =>
  new Date(getDateInMsFromDateString(text, pattern));
