/*
 * Checks rules of the live course pages on small made-up records, from prices and attendance to
 * the scripts for the video player. The rules are called directly, with times and prices given as
 * arguments, so the edges can be hit exactly.
 */
import { expect, test } from 'vitest';
import type { CourseRecord } from '@/net/records';
import { isAttendanceTime } from './applied/courseWindows';
import { tutorVideoPage } from './common/tutorVideoPage';
import { chipsOf } from './list/chips';
import { dueFor, handOff } from './order/handOff';
import { searchPickupPoints } from './order/orderRules';
import { commandsFor } from './video/playerBridge';

const notes = (Status: number) => ({ Code: `N${Status}`, Title: '', Price: 12, Status });

// In the last case, time 1 is before the deadline 2, so both discounts count: 500 - 100 - 50 =
// 350. In the second, the course is paid and gives 0, and of its two add-ons the one with status 0
// remains.
test.each<[string, Partial<CourseRecord>, number, number]>([
  ['the recorded price, not the listed one', { StudentInfo: [{ Status: 0, Price: 450 }] }, 450, 0],
  [
    'only the unpaid add-on of a paid course',
    { StudentInfo: [{ Status: 99, Price: 450, AdditionItem: [notes(0), notes(99)] }] },
    0,
    1,
  ],
  [
    'both discounts without a registration',
    { isOldStudent: 1, DiscountOldStudent: 100, DiscountEarlyBird: 50, EarlyBirdDeadline: 2 },
    350,
    0,
  ],
])('what is due: %s', (_name, course, price, addOns) => {
  const { Price, AdditionItem } = dueFor({ Code: 'A', Price: 500, ...course }, 1);
  expect([Price, AdditionItem.length]).toEqual([price, addOns]);
});

test.each([
  [50, false],
  [51, true],
])("a course for $%s offers the old student's discount: %s", (Price, isOffered) => {
  const { caseDetail } = handOff({ Code: 'A', isEnableReferral: true }, { Price, AdditionItem: [] });
  expect(caseDetail.isEnableReferral).toBe(isOffered);
});

test('attendance counts from just after half an hour before any live lesson to its end', () => {
  // 1,800,000 ms is half an hour: that exact moment is still too early, and one millisecond later
  // counts. The end, `start + 60`, counts too. The lesson at 1 shows that a later lesson in the
  // list also opens attendance.
  const start = 10_000_000;
  const course = { Code: 'A', Classroom: { Type: 'ZOOM' }, CourseLessonDate: [1, start], CourseDuration: 60 };
  const times = [start - 1_800_000, start - 1_799_999, start + 60, start + 61];
  expect(times.map((time) => isAttendanceTime(course, time))).toEqual([false, true, true, false]);
});

test('chips stand in the order of the fixed ones, unknown subjects, and the table', () => {
  const courses = [['physics'], ['other', 'math'], ['chess']].map((Subject) => ({ Code: 'A', Subject }));
  expect(chipsOf(courses, true)).toEqual(['new', 'free', 'other', 'chess', 'math', 'physics']);
});

test('a search keeps a whole district by its name, else only the points that match', () => {
  // The district's name keeps both points, and "852M" keeps one. "852m" finds none, as case
  // matters.
  const locations = ['852M', '852X'].map((id) => ({ id, name: '', address: '' }));
  const areas = [{ id: 0, name: '', districts: [{ name: '上環', locations }] }];
  const found = (text: string) =>
    searchPickupPoints(areas, 0, text).flatMap((district) => district.locations).length;
  expect(['上環', '852M', '852m'].map(found)).toEqual([2, 1, 0]);
});

test("a tutor's video address brings no script into its page", () => {
  // The word "youtube" inside an address isn't enough to get a page.
  expect(tutorVideoPage({ video_ref: 'javascript:alert(1)//youtube' })).toBeUndefined();
  expect(tutorVideoPage({ video_ref: 'https://a.example/"><script>' })).not.toContain('<script>');
});

test('the hosted player gets play and pause in turns, as scripts that can run', () => {
  const scripts: string[] = [];
  const send = commandsFor((script) => scripts.push(script));
  // The player starts as not playing, so the first "pause" and the second "play" send nothing,
  // which leaves two scripts. `new Function` parses a script without running it, so `play()`
  // needn't exist here.
  for (const type of ['pause', 'play', 'play', 'pause'] as const) send({ type });
  expect(scripts).toHaveLength(2);
  for (const script of scripts) expect(() => new Function(script)).not.toThrow();
});
