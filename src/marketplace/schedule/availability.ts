import type { WeeklyTimeSlots } from '@/net/records';
import { type WeekDay, weekOf } from './week';

type Range = [start: number, end: number];

/**
 * The rows of the table of free times, in HHMM. When the whole cell becomes chosen, the stored ranges from
 * `clearedFrom` on are replaced.
 */
export const periods = {
  morning: { start: 1000, middle: 1130, end: 1300, clearedFrom: 1030 },
  afternoon: { start: 1300, middle: 1430, end: 1600, clearedFrom: 1430 },
  evening: { start: 1600, middle: 1730, end: 1900, clearedFrom: 1730 },
  night: { start: 1900, middle: 2030, end: 2200, clearedFrom: 2030 },
} as const;

export type Period = keyof typeof periods;

export type CellState = 'unSelected' | 'upperHalfSelected' | 'lowerHalfSelected' | 'selected';

const isWithin = ([start, end]: Range, from: number, to: number) => start >= from && end <= to;

/** Which part of a cell is chosen. If the day has several ranges within the period, the last one decides. */
export const cellState = (week: WeeklyTimeSlots, day: WeekDay, period: Period): CellState => {
  const { start, end } = periods[period];
  const range = week[day]?.filter((each) => isWithin(each, start, end)).at(-1);
  if (!range) return 'unSelected';
  if (range[1] < end) return 'upperHalfSelected';
  return range[0] === start ? 'selected' : 'lowerHalfSelected';
};

const nextRanges = (ranges: readonly Range[], state: CellState, period: Period): Range[] => {
  const { start, middle, end, clearedFrom } = periods[period];
  const without = (from: number, to: number) => ranges.filter((range) => !isWithin(range, from, to));
  switch (state) {
    case 'unSelected':
      return [...ranges, [start, middle]];
    case 'upperHalfSelected':
      return [...without(start, middle), [middle, end]];
    case 'lowerHalfSelected':
      return [...without(clearedFrom, end), [start, end]];
    case 'selected':
      return without(start, end);
  }
};

/**
 * The week after a tap on a cell. Taps go from empty to the first half, the second half, the whole cell and back to
 * empty. Ranges that fit into no cell stay.
 */
export const toggleSelected = (week: WeeklyTimeSlots, day: WeekDay, period: Period): WeeklyTimeSlots =>
  weekOf((each) => {
    const ranges = week[each] ?? [];
    return each === day ? nextRanges(ranges, cellState(week, day, period), period) : ranges;
  });

/** Reads a stored week and adds missing days. Older records have the week in a list. */
export const readWeek = (stored?: WeeklyTimeSlots | WeeklyTimeSlots[] | null): WeeklyTimeSlots =>
  weekOf((day) => [stored].flat()[0]?.[day] ?? []);
