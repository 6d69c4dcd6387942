import { CaseType } from '@/data/caseKinds';
import type { LessonDateTime } from '@/net/records';
import { inHongKong, midnightOf } from '@/tools/dates';
import { DAY, HOUR, MINUTE } from '@/tools/durations';
import { lessonAt } from './lessonArrangement';

const WEEK = 7;

/** A lesson being chosen: the midnight of its day, and the milliseconds from midnight to its start. */
export interface Slot {
  day?: number;
  clock?: number;
}

/** Why a choice was refused, with the number of hours that the rule asks for. */
export type Problem = { kind: 'noDate' | 'passed' } | { kind: 'tooSoon' | 'tooClose'; hours: number };

export interface Step {
  slots: Slot[];
  problem?: Problem;
}

export interface PlanRules {
  caseType: CaseType;
  hoursPerLesson?: number;
  count: number;
  /** From 1 for Monday to 7 for Sunday. */
  weekDays: readonly number[];
  /** The time from which the notice before the first lesson counts. */
  since: number;
}

/** The hours that must pass before the first lesson. */
const NOTICE: Partial<Record<CaseType, number>> = {
  [CaseType.shortTermCourse]: 15,
  [CaseType.olderFixedCharge]: 8,
  [CaseType.fixedCharge]: 8,
  [CaseType.manual]: 8,
};

export const clockOf = (hour: number, minute: number): number => hour * HOUR + minute * MINUTE;

export const slotAt = (time?: number | null): Slot =>
  time && time > 0
    ? { day: midnightOf(time), clock: clockOf(inHongKong(time).hour(), inHongKong(time).minute()) }
    : {};

export const startOf = ({ day, clock }: Slot = {}): number | undefined =>
  day === undefined || clock === undefined ? undefined : day + clock;

const firstSlots = (slots: readonly Slot[], count: number): Slot[] =>
  Array.from({ length: count }, (_, place) => slots[place] ?? {});

/** The first `count` lessons, without those that lack a day or a time. */
export const completeLessons = (slots: readonly Slot[], count: number): LessonDateTime[] =>
  slots.slice(0, count).flatMap((slot) => {
    const start = startOf(slot);
    return start === undefined ? [] : [lessonAt(start)];
  });

export const noticeProblem = (
  caseType: CaseType,
  start: number | undefined,
  since: number,
): Problem | undefined => {
  const hours = NOTICE[caseType] ?? 0;
  if (start === undefined || start - since >= hours * HOUR) return undefined;
  return hours > 0 ? { kind: 'tooSoon', hours } : { kind: 'passed' };
};

const gapOf = ({ hoursPerLesson }: PlanRules): number => (hoursPerLesson || 1) + 1;

/** Choosing a day clears the lesson's time and all later lessons. */
export const setLessonDate = (slots: readonly Slot[], place: number, day: number, rules: PlanRules): Step => {
  const earlier = firstSlots(slots, place);
  return earlier.some((slot) => (slot.day ?? 0) > day)
    ? { slots: earlier, problem: { kind: 'tooClose', hours: gapOf(rules) } }
    : { slots: [...earlier, { day }] };
};

/** The number of days until each chosen weekday, ascending. The same weekday counts as a week later. */
const findDayDifference = (day: number, weekDays: readonly number[]): number[] => {
  const own = inHongKong(day).day();
  return weekDays
    .map((weekDay) => (weekDay > own ? weekDay - own : weekDay - own + WEEK))
    .sort((a, b) => a - b);
};

/** The lessons that follow on the chosen weekdays. It fills whole weeks, so a few surplus days may come last. */
const autoFill = ({ day, clock }: Slot, missing: number, weekDays: readonly number[]): Slot[] => {
  if (day === undefined || weekDays.length === 0) return [];
  const offsets = findDayDifference(day, weekDays);
  return Array.from({ length: Math.ceil(missing / offsets.length) }, (_, week) => week)
    .flatMap((week) => offsets.map((offset) => day + (offset + WEEK * week) * DAY))
    .map((later, place) => (place < missing ? { day: later, clock } : { day: later }));
};

const timeProblem = (
  earlier: readonly Slot[],
  start: number | undefined,
  rules: PlanRules,
): Problem | undefined => {
  if (earlier.length === 0) return noticeProblem(rules.caseType, start, rules.since);
  const hours = gapOf(rules);
  const isTooClose = ({ Time }: LessonDateTime) => start !== undefined && start - Time < hours * HOUR;
  return completeLessons(earlier, earlier.length).some(isTooClose) ? { kind: 'tooClose', hours } : undefined;
};

/** Choosing a time replaces all later lessons: by new ones on the chosen weekdays, if there are any. */
export const setLessonTime = (
  slots: readonly Slot[],
  place: number,
  clock: number,
  rules: PlanRules,
): Step => {
  const before = slots[place] ?? {};
  if (rules.caseType === CaseType.shortTermCourse && before.day === undefined)
    return { slots: [...slots], problem: { kind: 'noDate' } };
  const earlier = firstSlots(slots, place);
  const lesson = { ...before, clock };
  const problem = timeProblem(earlier, startOf(lesson), rules);
  if (problem) return { slots: [...earlier, before], problem };
  return { slots: [...earlier, lesson, ...autoFill(lesson, rules.count - place - 1, rules.weekDays)] };
};

/** Removes a lesson; the later ones move up. */
export const rescheduleDate = (slots: readonly Slot[], place: number): Slot[] =>
  slots.filter((_, other) => other !== place);
