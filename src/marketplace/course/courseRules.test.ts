/*
 * Checks the texts and rules that the course pages derive from a course record: times, the
 * register button, the notes on free seats and the badges. `NOW` is passed in as the time, so the
 * results don't depend on the clock. The expected texts are the Chinese translations.
 */
import { describe, expect, it } from 'vitest';
import type { CourseRecord } from '@/net/records';
import { HOUR } from '@/tools/durations';
import { courseBadges } from './courseBadges';
import { getCourseDateTime, getCourseDurtion, getSubCourseDateTime, subCourseChoice } from './courseTimes';
import { getButtonString, getCourseQuoteStatusText, isButtonDisabled } from './registration';

/** A Sunday, 07:30 in Hong Kong and still Saturday in London. */
const NOW = Date.UTC(2027, 0, 2, 23, 30);

const course = (fields: Partial<CourseRecord>): CourseRecord => ({ Code: 'C1', ...fields });

describe('times', () => {
  it.each([
    [0, '-'],
    [0.5 * HOUR, '30分鐘'],
    [HOUR, '1小時'],
    [1.5 * HOUR, '1小時30分鐘'],
  ])('%i ms read %s', (CourseDuration, text) =>
    expect(getCourseDurtion(course({ CourseDuration }))).toBe(text),
  );

  // The lesson starts at `NOW`, so a date taken in UTC would be a day early. A single level is
  // named, whereas a list of levels adds no text.
  it('are those of Hong Kong', () => {
    const sunday = course({ CourseLessonDate: [NOW], CourseStartTime: NOW, CourseDuration: HOUR, Type: 6 });
    expect(getCourseDateTime(sunday, { withEnd: true })).toEqual(['01月03日 07:30-08:30(星期日)']);
    expect(getSubCourseDateTime({ ...sunday, Level: 'F4' })).toEqual(['03/01(日) 07:30 中四真人班']);
    expect(subCourseChoice({ ...sunday, Level: ['F4', 'F5'] })).toBe('03/01(日) 07:30-08:30(真人)');
  });
});

describe('registration', () => {
  // Only just open: the deadline is one millisecond away and one seat is left.
  const open = { RegisterDeadline: NOW + 1, RemainQuota: 1 };
  const own = (Status: number) => ({ isRegistered: true, StudentInfo: [{ Status }] });

  // The student's own registration outranks a full course: with status 1 the button asks for
  // payment and stays enabled. A deadline equal to `NOW` has already passed.
  it.each<[Partial<CourseRecord>, string, boolean]>([
    [open, '立即報讀', false],
    [{ ...open, RemainQuota: 0 }, '名額已滿', true],
    [{ ...open, RegisterDeadline: NOW }, '已完結', true],
    [{ ...open, RemainQuota: 0, ...own(1) }, '待繳費', false],
    [{ RegisterDeadline: NOW - 1, ...own(0) }, '已完結', false],
    [{ RegisterDeadline: NOW - 1, ...own(99) }, '已報名', false],
  ])('%j: %s', (fields, label, isDisabled) => {
    expect([getButtonString(course(fields), NOW), isButtonDisabled(course(fields), NOW)]).toEqual([
      label,
      isDisabled,
    ]);
  });

  // The limits are inclusive, 50 and 70 seats. Without any registration there is no text, even
  // with 5 seats left.
  it.each([
    [1, 50, '(即將爆滿)'],
    [1, 70, '(尚餘少量)'],
    [1, 71, undefined],
    [0, 5, undefined],
  ])('%i registered and %i seats left: %s', (ApplyNumber, RemainQuota, text) => {
    expect(getCourseQuoteStatusText(course({ ApplyNumber, RemainQuota }))?.text).toBe(text);
  });

  // 47 and 49 hours lie on either side of the 48 for which a course is new. The expected texts are
  // split at spaces, so no badge in these rows may contain one.
  it.each<[Partial<CourseRecord>, string]>([
    [
      { ...open, CreateTime: NOW - 47 * HOUR, Price: 1, Type: 5, ...own(0) },
      '其他 🔥新推出 筆記直送 線上課程 🔥留位中',
    ],
    [{ ...open, CreateTime: NOW - 49 * HOUR, Subject: ['ielts'], ...own(99) }, 'IELTS'],
  ])('badges of %j', (fields, texts) => {
    expect(courseBadges(course(fields), NOW).map(({ text }) => text)).toEqual(texts.split(' '));
  });
});
