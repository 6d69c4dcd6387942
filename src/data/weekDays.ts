import { type TranslationKey, t } from '@/i18n/Translations';
import { lookup, type ReferenceItem } from './lookup';

interface WeekDayItem extends ReferenceItem {
  readonly shortname: string;
}

const day = (id: string, key: 'mon' | 'tue' | 'wed' | 'thu' | 'fri' | 'sat' | 'sun'): WeekDayItem => ({
  id,
  get name() {
    return t(`PreLoadDataManager.weekDay.${key}`);
  },
  get shortname() {
    return t(`PreLoadDataManager.weekDay.s${key}`);
  },
});

const weekDay = [
  day('1', 'mon'),
  day('2', 'tue'),
  day('3', 'wed'),
  day('4', 'thu'),
  day('5', 'fri'),
  day('6', 'sat'),
  day('7', 'sun'),
];

export const weekDayData = {
  weekDay,
  /** Days count from 1 for Monday to 7 for Sunday. */
  getWeekDay: (id?: string | number | null, short = false) =>
    id ? lookup(weekDay, id, short ? 'shortname' : 'name') : undefined,
};

const FROM_SUNDAY: readonly TranslationKey[] = [
  'Tab4_Tutor.TimeTable.Sun',
  'Tab4_Tutor.TimeTable.Mon',
  'Tab4_Tutor.TimeTable.Tue',
  'Tab4_Tutor.TimeTable.Wed',
  'Tab4_Tutor.TimeTable.Thu',
  'Tab4_Tutor.TimeTable.Fri',
  'Tab4_Tutor.TimeTable.Sat',
];

/** Days count from 0 for Sunday to 6 for Saturday, as in dates and weekly time tables. */
export const getWeekDay = (dayOfWeek: number): string | undefined => {
  const key = FROM_SUNDAY[dayOfWeek];
  return key && t(key);
};

/** The same days with their full names, such as 星期日. */
export const getFullWeekDay = (dayOfWeek: number): string => String(weekDayData.getWeekDay(dayOfWeek || 7));
