/*
 * Checks what copyOf takes over from an earlier case: its lesson dates, and a fee that was set per
 * 45 minutes.
 */
import { expect, it } from 'vitest';
import { TimeMode } from '@/data/caseKinds';
import { setServerTime } from '@/platform/clock';
import { startingCase } from '@/session/CaseDataManager';
import { copyOf } from './draft';

const day = (date: number): number => Date.UTC(2027, 0, date);
/**
 * In UTC this is still 16:30 on 9 January. The test expects day(9) to be gone all the same, so
 * days have to be counted in the local +08:00 time.
 */
const HALF_PAST_MIDNIGHT = Date.parse('2027-01-10T00:30+08:00');

const earlier = {
  ...startingCase(),
  ID: 4001,
  SID: 1001,
  Status: 0,
  CreateTime: 0,
  LastUpdate: 0,
  TutorIDList: [],
  TimeMode: TimeMode.dates,
};

it('the copy of a case offers no lesson date that has passed; with none left, the times are open', () => {
  setServerTime(HALF_PAST_MIDNIGHT);
  const past = [day(8), day(9)];
  expect(copyOf({ ...earlier, LessonSchedule: [past, [day(9), day(10), day(12)]] })).toMatchObject({
    TimeMode: TimeMode.dates,
    LessonSchedule: [[day(10), day(12)]],
  });
  expect(copyOf({ ...earlier, LessonSchedule: [past] })).toMatchObject({
    TimeMode: TimeMode.notChosen,
    LessonSchedule: [],
  });
});

it('the copy of a case priced by 45 minutes counts in hours', () => {
  // 300 for 0.75 hours makes 300 / 0.75 = 400 an hour, and 2 units of 0.75 hours make 1.5 hours.
  expect(copyOf({ ...earlier, SalaryBase: '0.75', Price: 300, HourPerLesson: 2 })).toMatchObject({
    SalaryBase: 1,
    Price: 400,
    HourPerLesson: 1.5,
  });
});
