import { expect, it } from 'vitest';
import type { MatchCaseRecord, SalaryDetail } from '@/net/records';
import { salaryLines } from './salaryLook';

it('tells for each term of a renewed course when its own lessons began', () => {
  const [first, second] = ['2027-01-08', '2027-02-12'].map((day) => Date.parse(`${day}T10:00+08:00`));
  const course = {
    LessonDateTime: [{ Time: second }],
    LessonDateTimeRecord: [{ LessonDateTime: [{ Time: first }] }],
  } as MatchCaseRecord;
  const beginningOf = (LessonStartTime?: number) =>
    salaryLines(
      { LessonStartTime, LessonPriceGroup: [{ LessonTime: LessonStartTime }] } as SalaryDetail,
      course,
    )[0];
  expect([first, second].map((time) => beginningOf(time)?.value)).toEqual(['08-01-2027', '12-02-2027']);
});
