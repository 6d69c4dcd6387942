/*
 * Checks the texts made from times: weekly ranges, lesson dates and booked lessons. The expected
 * names and dates are Chinese, so the tests also depend on the language in which the texts are
 * looked up.
 */
import { expect, it } from 'vitest';
import { MINUTE } from '@/tools/durations';
import { generateLessonDateTime, lessonDateLines, weeklyTimeLines } from './timeLines';

it('lists a week from Sunday, each day with its ranges as stored', () => {
  expect(
    weeklyTimeLines({
      3: [[2330, 2400]],
      0: [
        [930, 1030],
        [800, 900],
      ],
      5: [],
    }),
  ).toEqual([
    { name: '星期日', times: ['09:30 - 10:30', '08:00 - 09:00'] },
    { name: '星期三', times: ['23:30 - 24:00'] },
    { name: '星期五', times: [] },
  ]);
});

it('keeps the number of a lesson that follows one without dates', () => {
  // Months count from 0 in `Date.UTC`, so 2 is March. The empty second entry gives no line, yet
  // the next lesson is still called the third.
  expect(lessonDateLines([[Date.UTC(2027, 2, 5)], [], [Date.UTC(2027, 2, 9)]])).toEqual([
    { name: '首堂', times: ['2027年3月5日'] },
    { name: '第3堂', times: ['2027年3月9日'] },
  ]);
});

it('writes a line for each lesson with a premium tutor', () => {
  // The offset is part of each time, so the expected clock times don't depend on the time zone of
  // the machine.
  const [sunday, monday] = [Date.parse('2027-01-03T10:00+08:00'), Date.parse('2027-01-04T19:00+08:00')];
  expect(generateLessonDateTime([{ Time: sunday }, { Time: monday }], false)).toEqual([
    '首堂 星期日 01月03日 10:00-11:00',
    '第二堂 星期一 01月04日 19:00-20:00',
  ]);
  // With an end stored, the lesson lasts 30 minutes instead of the default hour.
  expect(generateLessonDateTime([{ Time: sunday, EndTime: sunday + 30 * MINUTE }], true)).toEqual([
    '試堂 星期日 01月03日 10:00-10:30',
  ]);
});
