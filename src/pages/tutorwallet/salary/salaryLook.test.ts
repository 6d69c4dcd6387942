/*
 * Checks the first three lines of an unfolded salary: first date, details and finished lessons.
 */
import { expect, it } from 'vitest';
import type { MatchCaseRecord, SalaryDetail } from '@/net/records';
import { salaryLines } from './salaryLook';

it('tells the beginning of each term of a renewed course, but price and hours only of the present one', () => {
  const [first, second] = ['2027-01-08', '2027-02-12'].map((day) => Date.parse(`${day}T10:00+08:00`));
  // The present term starts at the second date; the first date is found only among the earlier
  // terms.
  const course = {
    Level: 'F4',
    Price: 220,
    HourPerLesson: 1.5,
    LessonDateTime: [{ Time: second }],
    LessonDateTimeRecord: [{ LessonDateTime: [{ Time: first }] }],
  } as MatchCaseRecord;
  // The price group repeats the start time, since salaryLines returns nothing without a matching
  // period.
  const linesOf = (record: MatchCaseRecord, LessonStartTime?: number) =>
    salaryLines(
      {
        LessonStartTime,
        LessonFinished: 4,
        LessonPriceGroup: [{ LessonTime: LessonStartTime }],
      } as SalaryDetail,
      record,
    )
      .slice(0, 3)
      .map(({ value }) => value);
  expect(linesOf(course, first)).toEqual(['08-01-2027', '中四', '4堂']);
  expect(linesOf(course, second)).toEqual(['12-02-2027', '中四 每小時$220', '4堂(1.5小時/堂)']);
  // With no earlier terms recorded, the price is shown even though the start time matches no
  // present lesson.
  expect(linesOf({ ...course, LessonDateTimeRecord: [] }, first)).toContain('中四 每小時$220');
});
