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
 * When the money for the two prepaid lessons goes to the tutor, and the platform takes its fee. A student who cancels
 * before gets back what was not taken. The letter of the older cases names two days after the second lesson, while all
 * students are promised a week after the first: the later of the two keeps both promises.
 */
export const settlementTime = ({ CaseType: type, FirstLessonTime, LessonDateTime = [] }: Lessons): number => {
  const [first, second] = LessonDateTime;
  const aWeekOn = (first?.Time ?? FirstLessonTime ?? Number.POSITIVE_INFINITY) + AFTER_FIRST_LESSON;
  return type === CaseType.olderFixedCharge && second
    ? Math.max(aWeekOn, second.Time + AFTER_SECOND_LESSON)
    : aWeekOn;
};
