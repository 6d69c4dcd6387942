import { WEEK_DAYS } from '@/marketplace/schedule/week';
import type { TutorRecord, WeeklyTimeSlots } from '@/net/records';
import { firstArea, lessonHours, type SomeCase } from './caseRules';

/** The fields of the tutor's own record that `refusalCounts` needs. */
export const REFUSAL_FIELDS = [
  'CaseRejectQuote',
  'HourPerLessonPrefer',
  'Expected_teach_area',
  'AvailableTimeSlot',
] as const;

export type RefusingTutor = Pick<TutorRecord, (typeof REFUSAL_FIELDS)[number]>;

/** A chatroom's record, or a case to which `isTutorApply` of the tutor's own entry was added. */
export type RefusedCase = SomeCase & { isTutorApply?: boolean };

const hasLessonWithin = (lessons: WeeklyTimeSlots, free: WeeklyTimeSlots): boolean =>
  WEEK_DAYS.some((day) =>
    lessons[day]?.some(([start, end]) => free[day]?.some(([from, to]) => from <= start && to >= end)),
  );

/**
 * A refusal counts against the monthly limit if the tutor applied for the case, or if lesson length, area or time are
 * what the tutor's profile asks for.
 */
export const refusalCounts = (refused: RefusedCase, tutor: RefusingTutor = {}): boolean => {
  const { CaseRejectQuote = 0, HourPerLessonPrefer, Expected_teach_area, AvailableTimeSlot } = tutor;
  if (!(CaseRejectQuote > 0)) return false;
  return Boolean(
    refused.isTutorApply ||
      (HourPerLessonPrefer && lessonHours(refused) === HourPerLessonPrefer) ||
      Expected_teach_area?.some((area) => area === firstArea(refused)) ||
      [AvailableTimeSlot ?? []].flat().some((week) => hasLessonWithin(refused.Time ?? {}, week)),
  );
};
