import type { LessonDateTime, MatchCaseRecord } from '@/net/records';
import { formatTime } from './times';

export interface LessonRow {
  lesson: LessonDateTime;
  /** The month, on its first lesson only. */
  month?: string;
  /** True for the last lesson of an earlier term. */
  endsTerm: boolean;
}

/** Every lesson of a course, through all its terms. */
export const lessonRows = ({
  LessonDateTimeRecord = [],
  LessonDateTime = [],
}: Partial<MatchCaseRecord>): LessonRow[] => {
  const earlier = LessonDateTimeRecord.map((term) => term.LessonDateTime ?? []);
  const lessons = [...earlier.flat(), ...LessonDateTime];
  const months = lessons.map(({ Time }) => formatTime(Time, 'YYYY-MM'));
  return lessons.map((lesson, place) => ({
    lesson,
    month: months[place] === months[place - 1] ? undefined : months[place],
    endsTerm: earlier.some((term) => term.at(-1) === lesson),
  }));
};

/**
 * The lessons of the term that ended before this time. A renewal moves a term's lessons to `LessonDateTimeRecord`, and
 * the next term's may be agreed on already.
 */
export const lessonsBefore = (
  time: number,
  { LessonDateTimeRecord = [], LessonDateTime = [] }: Partial<MatchCaseRecord>,
): LessonDateTime[] =>
  [...LessonDateTimeRecord.map((term) => term.LessonDateTime ?? []), LessonDateTime]
    .map((lessons) => lessons.filter(({ Time }) => Time <= time))
    .findLast((lessons) => lessons.length > 0) ?? [];
