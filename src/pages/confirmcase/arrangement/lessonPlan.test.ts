/*
 * Checks the rules for choosing lesson days and times, and the lowest fee for one student and for
 * a group. Dates are written in Hong Kong time and results are compared as short texts, so the
 * cases read like a calendar of June 2024. The shared `rules` describe a course of four lessons of
 * two hours.
 */
import { describe, expect, it } from 'vitest';
import { CaseType } from '@/data/caseKinds';
import { inHongKong } from '@/tools/dates';
import { minPriceOf } from './lessonArrangement';
import {
  clockOf,
  completeLessons,
  type PlanRules,
  rescheduleDate,
  type Slot,
  setLessonDate,
  setLessonTime,
  slotAt,
} from './lessonPlan';

const at = (text: string) => Date.parse(`2024-${text}+08:00`);
const day = (date: string) => at(`${date}T00:00`);
const shown = (slots: Slot[], count = 4) =>
  completeLessons(slots, count).map(({ Time }) => inHongKong(Time).format('MM-DD HH:mm'));

const rules: PlanRules = {
  caseType: CaseType.shortTermCourse,
  hoursPerLesson: 2,
  count: 4,
  weekDays: [],
  since: at('06-01T10:00'),
};
const monday = slotAt(at('06-10T18:00'));

it.each([
  ['one student', 0, 150],
  ['a group', 1, 130],
])('the lowest fee for %s is their own', (_who, TutorialMode2, fee) => {
  expect(minPriceOf({ Level: 'F6', TutorialMode2 })).toBe(fee);
});

describe('planning the lessons of a course', () => {
  it('fills the chosen weekdays, and a dropped lesson brings in the day that was left over', () => {
    // 10 June is a Monday, so weekdays 4 and 1 lie 3 and 7 days ahead. Three lessons are missing,
    // which takes two whole weeks: 13, 17, 20 and 24 June, the last without a time.
    const { slots } = setLessonTime([{ day: day('06-10') }], 0, clockOf(18, 0), {
      ...rules,
      weekDays: [4, 1],
    });
    expect(shown(slots)).toEqual(['06-10 18:00', '06-13 18:00', '06-17 18:00', '06-20 18:00']);
    const moved = rescheduleDate(slots, 1);
    expect(shown(moved)).toEqual(['06-10 18:00', '06-17 18:00', '06-20 18:00']);
    expect(moved[3]).toEqual({ day: day('06-24') });
  });

  it('counts Sunday as the seventh weekday', () => {
    const { slots } = setLessonTime([{ day: day('06-09') }], 0, 0, { ...rules, count: 3, weekDays: [7] });
    expect(shown(slots)).toEqual(['06-09 00:00', '06-16 00:00', '06-23 00:00']);
  });

  // Notice counts from 1 June, 10:00. Fifteen hours end at 01:00 the next day and eight at 18:00,
  // so each refused time is one minute short. A quick match has no notice, only a start that must
  // not lie in the past.
  it.each([
    [CaseType.shortTermCourse, '06-02', clockOf(0, 59), { kind: 'tooSoon', hours: 15 }],
    [CaseType.shortTermCourse, '06-02', clockOf(1, 0), undefined],
    [CaseType.olderFixedCharge, '06-01', clockOf(17, 59), { kind: 'tooSoon', hours: 8 }],
    [CaseType.quickMatch, '06-01', clockOf(9, 0), { kind: 'passed' }],
  ])('gives the first lesson of type %i its notice (%s, %i)', (caseType, date, clock, problem) => {
    expect(setLessonTime([{ day: day(date) }], 0, clock, { ...rules, caseType }).problem).toEqual(problem);
  });

  it('keeps an hour free between two lessons', () => {
    const second = (clock: number) => setLessonTime([monday, { day: monday.day }], 1, clock, rules);
    // Two hours of lesson and one free hour make a gap of 3, so after 18:00 the next start is
    // 21:00.
    expect(second(clockOf(20, 59))).toEqual({
      slots: [monday, { day: monday.day }],
      problem: { kind: 'tooClose', hours: 3 },
    });
    expect(shown(second(clockOf(21, 0)).slots)).toEqual(['06-10 18:00', '06-10 21:00']);
  });

  it('refuses a day before an earlier lesson, and a time before its day', () => {
    const planned = [monday, slotAt(at('06-13T18:00')), slotAt(at('06-17T18:00'))];
    // Even a refused day drops the lessons from that place on.
    expect(setLessonDate(planned, 1, day('06-09'), rules)).toEqual({
      slots: [monday],
      problem: { kind: 'tooClose', hours: 3 },
    });
    expect(setLessonTime([monday], 1, 0, rules).problem).toEqual({ kind: 'noDate' });
  });

  it('hands over only lessons that have a day and a time', () => {
    expect(shown([monday, { day: day('06-13') }, slotAt(null), { clock: 0 }])).toEqual(['06-10 18:00']);
  });
});
