import { CaseType } from '@/data/caseKinds';
import type { LessonDateTime } from '@/net/records';
import { inHongKong, midnightOf } from '@/tools/dates';
import { DAY, HOUR, MINUTE } from '@/tools/durations';
import { lessonAt } from './lessonArrangement';

const WEEK = 7;

/** A lesson while it is being chosen: the midnight of its day, and the milliseconds from then to its start. */
export interface Slot {
  day?: number;
  clock?: number;
}

/** Why a choice was not taken, with the hours that its rule asks for. */
export type Problem = { kind: 'noDate' | 'passed' } | { kind: 'tooSoon' | 'tooClose'; hours: number };

export interface Step {
  slots: Slot[];
  problem?: Problem;
}

export interface PlanRules {
  caseType: CaseType;
  hoursPerLesson?: number;
  count: number;
  /** 1 Monday to 7 Sunday. */
  weekDays: readonly number[];
  /** The notice of the first lesson counts from then. */
  since: number;
}

/** The hours that must pass before the first lesson. */
const NOTICE: Partial<Record<CaseType, number>> = {
  [CaseType.shortTermCourse]: 15,
  [CaseType.olderFixedCharge]: 8,
  [CaseType.fixedCharge]: 8,
  [CaseType.manual]: 8,
};

const QUARTER = 15 * MINUTE;
/** What a user may take from choosing a time to proposing it. */
const TIME_TO_PROPOSE = 5 * MINUTE;

/** The first quarter of an hour at which a first lesson can still be proposed. */
export const earliestStart = (caseType: CaseType, time: number): number =>
  Math.ceil((time + (NOTICE[caseType] ?? 0) * HOUR + TIME_TO_PROPOSE) / QUARTER) * QUARTER;

export const clockOf = (hour: number, minute: number): number => hour * HOUR + minute * MINUTE;

export const slotAt = (time?: number | null): Slot =>
  time && time > 0
    ? { day: midnightOf(time), clock: clockOf(inHongKong(time).hour(), inHongKong(time).minute()) }
    : {};

export const startOf = ({ day, clock }: Slot = {}): number | undefined =>
  day === undefined || clock === undefined ? undefined : day + clock;

const firstSlots = (slots: readonly Slot[], count: number): Slot[] =>
  Array.from({ length: count }, (_, place) => slots[place] ?? {});

/** Those of the first lessons that have both a day and a time. */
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

/** A new day takes the lesson's time away, and all later lessons. */
export const setLessonDate = (slots: readonly Slot[], place: number, day: number, rules: PlanRules): Step => {
  const earlier = firstSlots(slots, place);
  return earlier.some((slot) => (slot.day ?? 0) > day)
    ? { slots: earlier, problem: { kind: 'tooClose', hours: gapOf(rules) } }
    : { slots: [...earlier, { day }] };
};

/** The days from one to each of the chosen weekdays, from 1 to 7 and ascending. */
const findDayDifference = (day: number, weekDays: readonly number[]): number[] => {
  const own = inHongKong(day).day();
  return weekDays
    .map((weekDay) => (weekDay > own ? weekDay - own : weekDay - own + WEEK))
    .sort((a, b) => a - b);
};

/** The lessons that follow one on the chosen weekdays. A week is laid out whole, so days may be left past the end. */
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

/** A new time takes all later lessons away, and lays them out anew when weekdays are chosen. */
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

/** The lesson drops out and the later ones move up. */
export const rescheduleDate = (slots: readonly Slot[], place: number): Slot[] =>
  slots.filter((_, other) => other !== place);
