import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import type { LessonSchedule, WeeklyTimeSlots } from '@/net/records';
import { padLeadingZeros } from '@/tools/texts';
import { WEEK_DAYS } from './week';

export interface TimeLine {
  name: string;
  times: string[];
}

/** 930 reads "09:30". */
export const clockText = (time: number): string =>
  `${padLeadingZeros(Math.floor(time / 100), 2)}:${padLeadingZeros(time % 100, 2)}`;

/** Sunday first; a day's ranges stand as they are stored. */
export const weeklyTimeLines = (week: WeeklyTimeSlots): TimeLine[] =>
  WEEK_DAYS.flatMap((day) => {
    const times = week[day]?.map(([start, end]) => `${clockText(start)} - ${clockText(end)}`);
    return times ? { name: String(PreLoadDataManager.getWeekDay(day || 7)), times } : [];
  });

const lessonName = (index: number): string =>
  index === 0 ? t('Tab2_Tutor.CaseDetail.fl') : t('Tab2_Tutor.CaseDetail.session', { value: index + 1 });

/** A lesson without dates has no line, and the later ones keep their numbers. */
export const lessonDateLines = (schedule: LessonSchedule): TimeLine[] =>
  schedule.flatMap((dates, index) =>
    dates?.length ? { name: lessonName(index), times: [PreLoadDataManager.getDateDisplayString(dates)] } : [],
  );
