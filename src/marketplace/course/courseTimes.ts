import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { getFullWeekDay, getWeekDay } from '@/data/weekDays';
import { t } from '@/i18n/Translations';
import { type CourseRecord, CourseType } from '@/net/records';
import { inHongKong } from '@/tools/dates';
import { HOUR, MINUTE } from '@/tools/durations';

const shortWeekDay = (time: number) => getWeekDay(inHongKong(time).day());

export const clockTime = (time: number) => inHongKong(time).format('HH:mm');

export const monthAndDay = (time: number) => inHongKong(time).format('MM月DD日');

/** The hours of a lesson, from start to end. */
export const lessonHours = (start: number, { CourseDuration = 0 }: CourseRecord) =>
  `${clockTime(start)}-${clockTime(start + CourseDuration)}`;

/** A line for each lesson. */
export const getCourseDateTime = (course: CourseRecord, { withEnd = false } = {}): string[] =>
  (course.CourseLessonDate ?? []).map((start) => {
    const end = withEnd ? `-${clockTime(start + (course.CourseDuration ?? 0))}` : '';
    const day = inHongKong(start);
    return `${day.format('MM月DD日 HH:mm')}${end}(${getFullWeekDay(day.day())})`;
  });

const levelOf = ({ Level }: CourseRecord) =>
  typeof Level === 'string' ? PreLoadDataManager.getStudentLevel(Level) : '';

const kindOf = ({ Type }: CourseRecord): string => {
  if (Type === CourseType.recorded) return t('Course.kind.recorded');
  return t(Type === CourseType.inPerson ? 'Course.kind.inPerson' : 'Course.kind.live');
};

const shortStart = (start: number) =>
  `${inHongKong(start).format('DD/MM')}(${shortWeekDay(start)}) ${clockTime(start)}`;

/** A line for each lesson of an option of a master course. */
export const getSubCourseDateTime = (course: CourseRecord): string[] =>
  (course.CourseLessonDate ?? []).map(
    (start) => `${shortStart(start)} ${levelOf(course)}${t('Course.class', { kind: kindOf(course) })}`,
  );

/** The text of a master course's option in the list from which students choose. */
export const subCourseChoice = (course: CourseRecord): string => {
  const { CourseStartTime = 0, CourseDuration = 0 } = course;
  const times = `${shortStart(CourseStartTime)}-${clockTime(CourseStartTime + CourseDuration)}`;
  return `${levelOf(course)} ${times}(${kindOf(course)})`.trimStart();
};

/**
 * The text of a master course's option on the older detail page, which doesn't tell classes in person from live ones.
 */
export const optionLine = (course: CourseRecord, gap = ''): string => {
  const { CourseStartTime: start = 0, Type } = course;
  const kind = t(Type === CourseType.recorded ? 'Course.kind.recorded' : 'Course.kind.live');
  const times = `${monthAndDay(start)} ${lessonHours(start, course)}(${shortWeekDay(start)})`;
  return `${levelOf(course)} ${times}${gap}(${t('Course.class', { kind })})`.trimStart();
};

/** The days of the first and the last lesson. */
export const courseDays = ({ CourseStartTime = 0, CourseLessonDate }: CourseRecord): string => {
  const last = CourseLessonDate?.at(-1) ?? CourseStartTime;
  return [...new Set([CourseStartTime, last].map(monthAndDay))].join('-');
};

/** The days and hours of a whole course, in one line. */
export const courseSpan = (course: CourseRecord): string => {
  const { Type, CourseStartTime = 0, CourseEndTime } = course;
  if (Type === CourseType.onDemand) return t('Course.onDemand');
  const end = CourseEndTime ? `-${monthAndDay(CourseEndTime)}` : '';
  return `${monthAndDay(CourseStartTime)}${end} ${lessonHours(CourseStartTime, course)}`;
};

export const getCourseDurtion = (
  { CourseDuration = 0 }: CourseRecord,
  { alwaysHours = false } = {},
): string => {
  if (!CourseDuration && !alwaysHours) return '-';
  const hours = Math.floor(CourseDuration / HOUR);
  const minutes = Math.floor((CourseDuration % HOUR) / MINUTE);
  return [
    (hours || alwaysHours) && t('Course.hours', { count: hours }),
    minutes && t('Course.minutes', { count: minutes }),
  ]
    .filter(Boolean)
    .join('');
};

/** A course counts as ended after its first lesson. */
export const hasEnded = ({ CourseStartTime, CourseDuration = 0 }: CourseRecord, time: number): boolean =>
  CourseStartTime !== undefined && CourseStartTime + CourseDuration < time;
