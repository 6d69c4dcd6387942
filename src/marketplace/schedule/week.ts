import { t } from '@/i18n/Translations';

/** The keys of a stored week. 0 is Sunday. */
export const WEEK_DAYS = [0, 1, 2, 3, 4, 5, 6] as const;

export type WeekDay = (typeof WEEK_DAYS)[number];

/** Makes a week with all seven keys. */
export const weekOf = <Day>(dayAt: (day: WeekDay) => Day): Record<string, Day> =>
  Object.fromEntries(WEEK_DAYS.map((day) => [day, dayAt(day)]));

export const isEmptyWeek = (week?: Partial<Record<string, readonly unknown[] | null>> | null): boolean =>
  WEEK_DAYS.every((day) => !week?.[day]?.length);

const DAY_KEYS = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'] as const;

export const dayName = (day: WeekDay): string => t(`TimeTable.${DAY_KEYS[day]}`);
