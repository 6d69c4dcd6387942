import dayjs, { type Dayjs } from 'dayjs';
import utc from 'dayjs/plugin/utc';
import { serverTime } from '@/platform/clock';
import { DAY, HOUR, MINUTE } from './durations';

dayjs.extend(utc);

const HONG_KONG_OFFSET = 8 * HOUR;

type Unit = 'year' | 'month' | 'week' | 'day' | 'hour' | 'minute' | 'second';

/** A time on Hong Kong's calendar. Months count from 0, weekdays from 0 for Sunday, and weeks begin on Sunday. */
export interface HongKongTime {
  year(): number;
  month(): number;
  date(): number;
  day(): number;
  hour(): number;
  minute(): number;
  daysInMonth(): number;
  format(pattern: string): string;
  add(amount: number, unit: Unit): HongKongTime;
  startOf(unit: Unit): HongKongTime;
  endOf(unit: Unit): HongKongTime;
  /** Milliseconds since the epoch. */
  valueOf(): number;
}

/**
 * `clock` is a UTC time that reads as Hong Kong's clocks do. dayjs's own `utcOffset` isn't used, because it also
 * depends on the phone's time zone.
 */
const onTheClock = (clock: Dayjs): HongKongTime => ({
  year: () => clock.year(),
  month: () => clock.month(),
  date: () => clock.date(),
  day: () => clock.day(),
  hour: () => clock.hour(),
  minute: () => clock.minute(),
  daysInMonth: () => clock.daysInMonth(),
  format: (pattern) => clock.format(pattern),
  add: (amount, unit) => onTheClock(clock.add(amount, unit)),
  startOf: (unit) => onTheClock(clock.startOf(unit)),
  endOf: (unit) => onTheClock(clock.endOf(unit)),
  valueOf: () => clock.valueOf() - HONG_KONG_OFFSET,
});

/** A time on Hong Kong's calendar, in whatever time zone the phone is. */
export const inHongKong = (time: number = serverTime()): HongKongTime =>
  onTheClock(dayjs.utc(time + HONG_KONG_OFFSET));

export const midnightOf = (time: number): number => inHongKong(time).startOf('day').valueOf();

const dayNumber = (time: number): number => Math.floor((time + HONG_KONG_OFFSET) / DAY);

/** Days on Hong Kong's calendar from one time to another: 1 from yesterday to today. NaN without a first time. */
export const daysSince = (then: number | null | undefined, time: number): number =>
  dayNumber(time) - dayNumber(then ?? Number.NaN);

/** Formats milliseconds since the epoch. Null counts as 0, and a value that isn't a number is returned unchanged. */
export const getFormattedDateString = <T>(time: T, pattern: string): string | T => {
  const milliseconds = time === null ? 0 : time;
  return typeof milliseconds === 'number' && Number.isFinite(milliseconds)
    ? inHongKong(milliseconds).format(pattern)
    : time;
};

/** The parts that a pattern can have, and the regular expression that reads each from a text. */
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
 * Reads a time from a text by a pattern, in milliseconds since the epoch. Any characters may stand between the parts.
 * Day, month and year are today's if the pattern lacks them. NaN for a time that doesn't exist, such as 31 February.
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
  return midnight + (hour * 60 + minute) * MINUTE - HONG_KONG_OFFSET;
};

/** @public */
export const getDateFromDateString = (text: string, pattern: string): Date =>
  new Date(getDateInMsFromDateString(text, pattern));
