import { WEEK_DAYS, type WeekDay } from '@/marketplace/schedule/week';
import type { WeeklyTimeSlots } from '@/net/records';

/** The length of a cell in the grid, in minutes. */
export type CellLength = 60 | 30;

const HALF_HOUR = 30;
const FIRST_MINUTE = 6 * 60;
const LAST_MINUTE = 24 * 60;

const toMinute = (time: number): number => Math.floor(time / 100) * 60 + (time % 100);
const toTime = (minute: number): number => Math.floor(minute / 60) * 100 + (minute % 60);
const later = (time: number): number => toTime(toMinute(time) + HALF_HOUR);

/** The times at which a day's cells begin. The first is 600, which means 6:00. */
export const cellTimes = (length: CellLength): number[] =>
  Array.from({ length: (LAST_MINUTE - FIRST_MINUTE) / length }, (_, n) => toTime(FIRST_MINUTE + n * length));

const HALF_HOURS = cellTimes(HALF_HOUR);

/** The half hours that a cell covers. */
export const halvesOf = (time: number, length: CellLength): number[] =>
  length === HALF_HOUR ? [time] : [time, later(time)];

export const isMarked = (week: WeeklyTimeSlots, day: WeekDay, half: number): boolean =>
  (week[day] ?? []).some(([start, end]) => start <= half && half < end);

const rangesOf = (halves: number[]): [number, number][] => {
  const ranges: [number, number][] = [];
  for (const half of halves) {
    const last = ranges.at(-1);
    if (last?.[1] === half) last[1] = later(half);
    else ranges.push([half, later(half)]);
  }
  return ranges;
};

/** Clears the cells if any of them is marked, and marks them all otherwise. A day without marks has no key. */
export const toggleBlock = (
  week: WeeklyTimeSlots,
  days: readonly WeekDay[],
  halves: readonly number[] = HALF_HOURS,
): WeeklyTimeSlots => {
  const fills = !days.some((day) => halves.some((half) => isMarked(week, day, half)));
  const marksOf = (day: WeekDay) =>
    HALF_HOURS.filter((half) =>
      days.includes(day) && halves.includes(half) ? fills : isMarked(week, day, half),
    );
  return Object.fromEntries(
    WEEK_DAYS.map((day) => [day, rangesOf(marksOf(day))] as const).filter(([, ranges]) => ranges.length > 0),
  );
};
