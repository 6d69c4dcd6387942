import { serverTime } from '@/platform/clock';
import { inHongKong } from '@/tools/dates';
import { DAY } from '@/tools/durations';
import { without } from '@/tools/lists';

const WEEK = 7;

/** The stamp of the day, in Hong Kong, of a time. A day's stamp is 00:00 UTC of its date. */
export const dayStamp = (time: number): number => {
  const day = inHongKong(time);
  return Date.UTC(day.year(), day.month(), day.date());
};

/** The stamp of the first day of the month that is `ahead` months after that of `time`. */
export const monthStamp = (time: number, ahead = 0): number => {
  const day = inHongKong(time);
  return Date.UTC(day.year(), day.month() + ahead, 1);
};

/** The weeks of the month of a time, from Sunday on. Days of other months are null. */
export const weeksOfMonth = (time: number): (number | null)[][] => {
  const [first, next] = [monthStamp(time), monthStamp(time, 1)];
  const sunday = first - new Date(first).getUTCDay() * DAY;
  return Array.from({ length: Math.ceil((next - sunday) / DAY / WEEK) }, (_, week) =>
    Array.from({ length: WEEK }, (_, day) => {
      const stamp = sunday + (week * WEEK + day) * DAY;
      return stamp >= first && stamp < next ? stamp : null;
    }),
  );
};

/** True for today and later days. */
export const isSelectableDay = (stamp: number): boolean => stamp >= dayStamp(serverTime());

export interface DayLimits {
  singleDayMode?: boolean;
  /** How many days can be chosen. */
  maxLesson?: number;
}

/** The chosen days after a tap on one, in ascending order; "full" if no more can be chosen. */
export const daysAfterPress = (
  days: readonly number[],
  stamp: number,
  { singleDayMode, maxLesson = Number.POSITIVE_INFINITY }: DayLimits,
): readonly number[] | 'full' => {
  if (days.includes(stamp)) return without(days, stamp);
  if (!singleDayMode && days.length >= maxLesson) return 'full';
  if (!isSelectableDay(stamp)) return days;
  return singleDayMode ? [stamp] : [...days, stamp].sort((a, b) => a - b);
};
