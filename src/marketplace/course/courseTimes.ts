import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { type CourseRecord, CourseType } from '@/net/records';
import { inHongKong } from '@/tools/dates';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const SUNDAY = 7;

const weekDayOf = (time: number, short = false) =>
  PreLoadDataManager.getWeekDay(inHongKong(time).day() || SUNDAY, short);

const clockTime = (time: number) => inHongKong(time).format('HH:mm');

/** A line for each lesson. */
export const getCourseDateTime = (course: CourseRecord, { withEnd = false } = {}): string[] =>
  (course.CourseLessonDate ?? []).map((start) => {
    const end = withEnd ? `-${clockTime(start + (course.CourseDuration ?? 0))}` : '';
    return `${inHongKong(start).format('MM月DD日 HH:mm')}${end}(${weekDayOf(start)})`;
  });

const levelOf = ({ Level }: CourseRecord) =>
  typeof Level === 'string' ? PreLoadDataManager.getStudentLevel(Level) : '';

const kindOf = ({ Type }: CourseRecord): string => {
  if (Type === CourseType.recorded) return t('Course.kind.recorded');
  return t(Type === CourseType.inPerson ? 'Course.kind.inPerson' : 'Course.kind.live');
};

const shortStart = (start: number) =>
  `${inHongKong(start).format('DD/MM')}(${weekDayOf(start, true)}) ${clockTime(start)}`;

/** A line for each lesson of one of a master course's options. */
export const getSubCourseDateTime = (course: CourseRecord): string[] =>
  (course.CourseLessonDate ?? []).map(
    (start) => `${shortStart(start)} ${levelOf(course)}${t('Course.class', { kind: kindOf(course) })}`,
  );

/** How an option of a master course reads where the student picks one. */
export const subCourseChoice = (course: CourseRecord): string => {
  const { CourseStartTime = 0, CourseDuration = 0 } = course;
  const times = `${shortStart(CourseStartTime)}-${clockTime(CourseStartTime + CourseDuration)}`;
  return `${levelOf(course)} ${times}(${kindOf(course)})`.trimStart();
};

export const getCourseDurtion = ({ CourseDuration }: CourseRecord): string => {
  if (!CourseDuration) return '-';
  const hours = Math.floor(CourseDuration / HOUR);
  const minutes = Math.floor((CourseDuration % HOUR) / MINUTE);
  return [hours && t('Course.hours', { count: hours }), minutes && t('Course.minutes', { count: minutes })]
    .filter(Boolean)
    .join('');
};

/** A course counts as over once its first lesson is. */
export const hasEnded = ({ CourseStartTime, CourseDuration = 0 }: CourseRecord, time: number): boolean =>
  CourseStartTime !== undefined && CourseStartTime + CourseDuration < time;
