import { serverTime } from '@/platform/clock';
import { inHongKong } from '@/tools/dates';
import { DAY } from '@/tools/durations';
import { without } from '@/tools/lists';

const WEEK = 7;

/** The stamp of the Hong Kong day on which a time falls. A day's stamp is 00:00 UTC of that date. */
export const dayStamp = (time: number): number => {
  const day = inHongKong(time);
  return Date.UTC(day.year(), day.month(), day.date());
};

/** The stamp of the first day of the month that lies `ahead` months after that of a time. */
export const monthStamp = (time: number, ahead = 0): number => {
  const day = inHongKong(time);
  return Date.UTC(day.year(), day.month() + ahead, 1);
};

/** The weeks of the month on which a time falls, Sunday first; the neighbouring months' days are null. */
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

/** Today and later. */
export const isSelectableDay = (stamp: number): boolean => stamp >= dayStamp(serverTime());

export interface DayLimits {
  singleDayMode?: boolean;
  /** The most days that can be chosen. */
  maxLesson?: number;
}

/** The chosen days after a tap on one, in ascending order; "full" when there is no room for it. */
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
