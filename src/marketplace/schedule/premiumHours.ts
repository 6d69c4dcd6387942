import type { PremiumAvailableTime } from '@/net/records';
import { weekOf } from './week';

const HOUR = 100;

/** The hours in which a premium tutor can teach, by their starts in HHMM: 800, 900 and so on to 2300. */
export const PREMIUM_HOURS = Array.from({ length: 16 }, (_, index) => (8 + index) * HOUR);

/** The chosen hours of each weekday, by their starts in HHMM and in any order. */
export type HoursOfWeek = Record<string, number[]>;

/**
 * The hours in a stored range. The range ends with the start of its last hour, while ranges in a case end when the
 * time is over.
 */
export const getTimeArrayFromTwoItemArray = (range?: readonly number[] | null): number[] => {
  const [first, last = first] = range ?? [];
  if (first === undefined || last === undefined || first > last) return [];
  return Array.from({ length: Math.floor((last - first) / HOUR) + 1 }, (_, index) => first + index * HOUR);
};

export const readPremiumHours = (stored?: PremiumAvailableTime | null): HoursOfWeek =>
  weekOf((day) => [...new Set(stored?.[day]?.flatMap(getTimeArrayFromTwoItemArray))]);

const runsOf = (hours: readonly number[]): [number, number][] => {
  const runs: [number, number][] = [];
  for (const hour of [...new Set(hours)].sort((a, b) => a - b)) {
    const run = runs.at(-1);
    if (run && hour === run[1] + HOUR) run[1] = hour;
    else runs.push([hour, hour]);
  }
  return runs;
};

/** The hours in the form in which they are stored: all seven days, each with its ranges in order. */
export const writePremiumHours = (hours: HoursOfWeek): PremiumAvailableTime =>
  weekOf((day) => runsOf(hours[day] ?? []));

/** Whether a student may book in the hour that starts at `hour` (HHMM). */
export const isHourOffered = (
  stored: PremiumAvailableTime | null | undefined,
  day: number,
  hour: number,
): boolean =>
  stored?.[day]?.some((range) => {
    const [first, last = first] = range ?? [];
    return first !== undefined && last !== undefined && first <= hour && hour <= last;
  }) ?? false;
