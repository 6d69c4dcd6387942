import type { LessonDateTime } from '@/net/records';
import { HOUR } from '@/tools/durations';

/** The end of a lesson; an hour after its start if none is stored. */
export const lessonEnd = ({ Time, EndTime }: LessonDateTime): number => EndTime || Time + HOUR;

export const overlap = (one: LessonDateTime, other: LessonDateTime): boolean =>
  one.Time < lessonEnd(other) && other.Time < lessonEnd(one);
