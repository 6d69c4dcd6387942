import { DAY, HOUR } from '@/tools/durations';
import { CaseType } from './caseKinds';

const AFTER_FIRST_LESSON = 7 * DAY;
const AFTER_SECOND_LESSON = 48 * HOUR;

interface Lessons {
  CaseType?: number;
  FirstLessonTime?: number;
  LessonDateTime?: { Time: number }[];
}

/**
 * The time when the money for the two prepaid lessons goes to the tutor and the platform takes its fee. A student who
 * cancels earlier gets back the money for lessons that were not taken. All students are promised a week after the first
 * lesson for this. The letter of the older cases names two days after the second lesson, so there the later time counts.
 */
export const settlementTime = ({ CaseType: type, FirstLessonTime, LessonDateTime = [] }: Lessons): number => {
  const [first, second] = LessonDateTime;
  const aWeekOn = (first?.Time ?? FirstLessonTime ?? Number.POSITIVE_INFINITY) + AFTER_FIRST_LESSON;
  return type === CaseType.olderFixedCharge && second
    ? Math.max(aWeekOn, second.Time + AFTER_SECOND_LESSON)
    : aWeekOn;
};
