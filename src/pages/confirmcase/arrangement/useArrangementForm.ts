/*
 * Holds the state behind a form for arranging lessons. A draft taken from the record keeps the
 * price, length, number of lessons and slots. For a case planned whole, a chosen day or time goes
 * through `lessonPlan`, whose new slots return to the draft while a problem goes to `onProblem`.
 * Rules, row count and complete lessons are derived on every render, and `finish` checks the
 * notice again before it hands over the result.
 */
import { useState } from 'react';
import { CaseType } from '@/data/caseKinds';
import {
  caseTypeOf,
  isQuickMatch,
  isShortTermCourse,
  lessonHours,
  numOfClassOf,
  QUICK_MATCH_LESSONS,
} from '@/marketplace/case/caseRules';
import type { MatchCaseRecord } from '@/net/records';
import { serverTime } from '@/platform/clock';
import { midnightOf } from '@/tools/dates';
import type { LessonArrangement } from './lessonArrangement';
import {
  completeLessons,
  noticeProblem,
  type Problem,
  rescheduleDate,
  type Slot,
  type Step,
  setLessonDate,
  setLessonTime,
  slotAt,
} from './lessonPlan';

/** True when every lesson gets a day and a time. In other cases, only the first lesson does. */
const isPlannedWhole = (record: MatchCaseRecord): boolean =>
  isShortTermCourse(record) || isQuickMatch(record) || record.CaseType === CaseType.olderFixedCharge;

/**
 * A missing price or length becomes 0, which keeps the confirm button disabled until the user sets
 * it.
 */
const draftOf = (record: MatchCaseRecord) => ({
  price: record.Price ?? 0,
  timePreLesson: record.HourPerLesson ?? 0,
  // Proposing more lessons doesn't change the record's number of them.
  numOfClass: Math.max(numOfClassOf(record), record.LessonDateTime?.length ?? 0),
  slots: isPlannedWhole(record)
    ? (record.LessonDateTime ?? []).map(({ Time }) => slotAt(Time))
    : [slotAt(record.FirstLessonTime)],
});

const lessonRows = (record: MatchCaseRecord, numOfClass: number): number => {
  if (!isPlannedWhole(record)) return 1;
  return isQuickMatch(record) ? Math.min(numOfClass, QUICK_MATCH_LESSONS) : numOfClass;
};

/** The content of the arrangement form, and the ways to change it. Only the weekdays stay until the next opening. */
export const useArrangementForm = (record: MatchCaseRecord, onProblem: (problem: Problem) => void) => {
  const [draft, setDraft] = useState(() => draftOf(record));
  const [weekDays, setWeekDays] = useState<readonly number[]>([]);
  // Read once on mounting, so choices are measured from one fixed moment; `finish` asks for the
  // current time instead.
  const [since] = useState(serverTime);
  // Merges into the latest draft, so two changes made in one handler don't overwrite each other.
  const change = (part: Partial<typeof draft>) => setDraft((held) => ({ ...held, ...part }));

  const { price, timePreLesson, numOfClass, slots } = draft;
  const isPerLesson = isPlannedWhole(record);
  const count = lessonRows(record, numOfClass);
  // The length comes from the draft, so the gap between lessons follows what the user has set, not
  // the saved record.
  const rules = {
    caseType: caseTypeOf(record),
    hoursPerLesson: lessonHours({ ...record, HourPerLesson: timePreLesson }),
    count,
    weekDays,
    since,
  };
  const lessonGroup = completeLessons(slots, count);

  const take = (step: Step) => {
    change({ slots: step.slots });
    if (step.problem) onProblem(step.problem);
  };
  // Only the first slot is kept here. Day and time can be chosen in either order, and no rule is
  // checked before `finish`.
  const changeFirst = (part: Slot) => change({ slots: [{ ...slots[0], ...part }] });

  return {
    ...draft,
    isPerLesson,
    count,
    weekDays,
    isEnableConfirmButton: price > 0 && timePreLesson > 0 && lessonGroup.length === count,
    change,
    reset: (opened: MatchCaseRecord) => setDraft(draftOf(opened)),
    chooseWeekDays(ids: readonly number[]) {
      setWeekDays(ids);
      // Slots filled for the old weekdays would no longer fit, so planning starts again from an
      // empty list.
      change({ slots: [] });
    },
    chooseDay(place: number, time: number) {
      const day = midnightOf(time);
      if (isPerLesson) take(setLessonDate(slots, place, day, rules));
      else changeFirst({ day });
    },
    chooseTime(place: number, clock: number) {
      if (isPerLesson) take(setLessonTime(slots, place, clock, rules));
      else changeFirst({ clock });
    },
    skipLesson: (place: number) => change({ slots: rescheduleDate(slots, place) }),
    /** Undefined when the first lesson is too soon by now. */
    finish(): LessonArrangement | undefined {
      const firstLessonTime = lessonGroup[0]?.Time;
      const problem = noticeProblem(rules.caseType, firstLessonTime, serverTime());
      if (!problem) return { price, firstLessonTime, hourPerLesson: timePreLesson, lessonGroup, numOfClass };
      onProblem(problem);
      return undefined;
    },
  };
};

export type ArrangementForm = ReturnType<typeof useArrangementForm>;
