import { isPaidFor, registrationOf } from '@/marketplace/course/registration';
import type { CourseRecord } from '@/net/records';
import { DAY, MINUTE } from '@/tools/durations';

const EARLY = 30 * MINUTE;

/** Free courses created after this time, the start of March 2022, have no replays. */
const NO_TRIAL_REPLAYS_AFTER = 1_646_064_000_000;

export const firstLessonEnd = ({ CourseStartTime = 0, CourseDuration = 0 }: CourseRecord): number =>
  CourseStartTime + CourseDuration;

const isInDayFrom = (start: number, time: number) => start <= time && time < start + DAY;

/** From half an hour before a lesson to its end. Only in a live class do lessons after the first count. */
export const isAttendanceTime = (course: CourseRecord, time: number): boolean => {
  const { Classroom, CourseLessonDate = [], CourseStartTime = 0, CourseDuration = 0 } = course;
  const starts = Classroom?.Type === 'ZOOM' ? CourseLessonDate : [CourseStartTime];
  return starts.some((start) => time > start - EARLY && time <= start + CourseDuration);
};

export const isRatingDue = (course: CourseRecord, time: number): boolean =>
  isPaidFor(course) &&
  !registrationOf(course)?.isAddComment &&
  isInDayFrom(course.RegisterDeadline ?? 0, time);

export const offersReward = (course: CourseRecord): boolean =>
  course.Price === 0 && Boolean(registrationOf(course)) && !registrationOf(course)?.ObtainedCoupon;

export const isRewardTime = (course: CourseRecord, time: number): boolean =>
  isInDayFrom(firstLessonEnd(course), time);

export const isTrialWithoutReplay = ({ Price, CreateTime = 0 }: CourseRecord): boolean =>
  Price === 0 && CreateTime > NO_TRIAL_REPLAYS_AFTER;

/** A lesson without its own date takes place a week after the one before. */
export const lessonStart = (
  { CourseLessonDate, CourseStartTime = 0 }: CourseRecord,
  lesson: number,
): number => CourseLessonDate?.[lesson - 1] || CourseStartTime + (lesson - 1) * 7 * DAY;
