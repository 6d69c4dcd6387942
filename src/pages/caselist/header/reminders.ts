import { pricesIn } from '@/data/fees';
import type { TutorRecord } from '@/net/records';
import { DAY } from '@/tools/durations';

const FOURTEEN_DAYS = 14 * DAY;

export type ProfileReminder = 'profile' | 'prices' | 'vacancy' | 'timetable';

export const isIncomplete = (tutor: TutorRecord | null | undefined): boolean =>
  Boolean(tutor && !tutor.CompletedProfile);

/** The first thing that a profile lacks. `tutor` is null when the server has no record of the tutor. */
export const profileReminder = (tutor: TutorRecord | null, time: number): ProfileReminder | undefined => {
  const { PriceSetting, openApplyDate, TimetableUpdateDate } = tutor ?? {};
  const isStale = (date?: number | null) => !date || time - date >= FOURTEEN_DAYS;
  if (isIncomplete(tutor)) return 'profile';
  if (!pricesIn(PriceSetting).some((price) => Number(price) > 0)) return 'prices';
  if (isStale(openApplyDate)) return 'vacancy';
  return isStale(TimetableUpdateDate) ? 'timetable' : undefined;
};
