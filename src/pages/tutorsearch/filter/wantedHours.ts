import { readWeek } from '@/marketplace/schedule/availability';
import { dayName, isEmptyWeek, WEEK_DAYS } from '@/marketplace/schedule/week';
import type { WeeklyTimeSlots } from '@/net/records';
import { without } from '@/tools/lists';

interface WantedHours {
  text: string;
  /** The week without these hours; undefined if it has no others. */
  rest?: WeeklyTimeSlots;
}

export const weekOrNone = (week: WeeklyTimeSlots): WeeklyTimeSlots | undefined =>
  isEmptyWeek(week) ? undefined : week;

/** The hours at which a tutor must be free, one by one, for the chips. */
export const wantedHours = (timeSlot?: WeeklyTimeSlots): WantedHours[] => {
  const week = readWeek(timeSlot);
  return WEEK_DAYS.flatMap((day) =>
    (week[day] ?? []).map((slot, _, slots) => ({
      text: `${dayName(day)} ${slot.join('-')}`,
      rest: weekOrNone({ ...week, [day]: without(slots, slot) }),
    })),
  );
};
