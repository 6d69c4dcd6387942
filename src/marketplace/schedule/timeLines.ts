import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { getFullWeekDay } from '@/data/weekDays';
import { t } from '@/i18n/Translations';
import type { LessonDateTime, LessonSchedule, WeeklyTimeSlots } from '@/net/records';
import { inHongKong } from '@/tools/dates';
import { HOUR } from '@/tools/durations';
import { padLeadingZeros } from '@/tools/texts';
import { WEEK_DAYS } from './week';

export interface TimeLine {
  name: string;
  times: string[];
}

/** The text of a time in HHMM: 930 becomes "09:30". */
export const clockText = (time: number): string =>
  `${padLeadingZeros(Math.floor(time / 100), 2)}:${padLeadingZeros(time % 100, 2)}`;

/** A line for each day that has times, from Sunday on. The ranges of a day keep their order. */
export const weeklyTimeLines = (week: WeeklyTimeSlots): TimeLine[] =>
  WEEK_DAYS.flatMap((day) => {
    const times = week[day]?.map(([start, end]) => `${clockText(start)} - ${clockText(end)}`);
    return times ? { name: getFullWeekDay(day), times } : [];
  });

const lessonName = (index: number): string =>
  index === 0 ? t('Tab2_Tutor.CaseDetail.fl') : t('Tab2_Tutor.CaseDetail.session', { value: index + 1 });

/** A line for each lesson that has dates. The lessons keep their numbers. */
export const lessonDateLines = (schedule: LessonSchedule): TimeLine[] =>
  schedule.flatMap((dates, index) =>
    dates?.length ? { name: lessonName(index), times: [PreLoadDataManager.getDateDisplayString(dates)] } : [],
  );

/** The end of a lesson; an hour after its start if none is stored. */
export const lessonEnd = ({ Time, EndTime }: LessonDateTime): number => EndTime || Time + HOUR;

/** True if the tutor teaches somebody during a part of this lesson. */
export const isTaken = (lesson: LessonDateTime, matched: readonly LessonDateTime[]): boolean =>
  matched.some((other) => other.Time < lessonEnd(lesson) && lesson.Time < lessonEnd(other));

const ORDINALS = ['first', 'second', 'third', 'fourth'] as const;

/** A line for each lesson that is booked with a premium tutor. */
export const generateLessonDateTime = (lessons: readonly LessonDateTime[], isTrial: boolean): string[] =>
  lessons.map((lesson, place) => {
    const [start, end] = [inHongKong(lesson.Time), inHongKong(lessonEnd(lesson))];
    const label = isTrial ? 'trial' : (ORDINALS[place] ?? 'later');
    return [
      t(`Tab1_Student.PremiumBooking.${label}`, { count: place + 1 }),
      getFullWeekDay(start.day()),
      `${start.format('MM月DD日 HH:mm')}-${end.format('HH:mm')}`,
    ].join(' ');
  });
