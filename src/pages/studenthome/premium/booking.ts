/*
 * Holds the booking rules apart from the screen, as functions that work on the values passed in
 * and change none of them. cellState judges one half-hour, and onClickTimeSlot uses it to test
 * both halves of a full lesson before adding it. Times are timestamps in milliseconds, read as
 * Hong Kong time where a weekday or an hour is needed.
 */
import { CaseType } from '@/data/caseKinds';
import type { PremiumBookingParams } from '@/managers/routeParams/studenthome';
import type { PremiumBookingDetail } from '@/managers/routeParams/studentwallet';
import { isHourOffered } from '@/marketplace/schedule/premiumHours';
import { isTaken, lessonEnd } from '@/marketplace/schedule/timeLines';
import type { LessonDateTime, PremiumAvailableTime } from '@/net/records';
import { inHongKong } from '@/tools/dates';
import { HOUR, MINUTE } from '@/tools/durations';

export const HALF_HOUR = 30 * MINUTE;

export type CellState = 'booked' | 'closed' | 'free' | 'selected';

/** Everything that decides the state of a half-hour in the grid. */
export interface Diary {
  /**
   * Ranges such as [800, 2300] by weekday, with 0 for Sunday. If it is missing, every cell is
   * closed.
   */
  offered?: PremiumAvailableTime;
  matched: readonly LessonDateTime[];
  selection: readonly LessonDateTime[];
  /** Only lessons that start after this time can be booked. */
  notBefore: number;
}

/**
 * The start belongs to the lesson and the end doesn't: 18:00 to 19:00 holds 18:30 but not 19:00,
 * so lessons can follow each other directly.
 */
const holds = (lesson: LessonDateTime, time: number): boolean =>
  lesson.Time <= time && time < lessonEnd(lesson);

/**
 * The order of the tests decides when several apply: a day without hours is closed even if a
 * lesson is matched on it, and booked wins over selected.
 */
export const cellState = (start: number, { offered, matched, selection, notBefore }: Diary): CellState => {
  const clock = inHongKong(start);
  if (!offered?.[clock.day()]?.length) return 'closed';
  if (isTaken({ Time: start, EndTime: start + HALF_HOUR }, matched)) return 'booked';
  if (selection.some((lesson) => holds(lesson, start))) return 'selected';
  // Both halves of an hour get the same answer, as 10:30 is looked up as 1000.
  return start > notBefore && isHourOffered(offered, clock.day(), clock.hour() * 100) ? 'free' : 'closed';
};

export const lessonsNeeded = (isNormal: boolean): number => (isNormal ? 4 : 1);

/** The selection after a tap on a free or selected cell, or the reason why it doesn't change. */
export const onClickTimeSlot = (
  start: number,
  diary: Diary,
  isNormal: boolean,
): readonly LessonDateTime[] | 'tooMany' | 'partlyTaken' => {
  const { selection } = diary;
  // A tap on either half removes the whole lesson. This comes before the limit, or a full
  // selection could not be reduced.
  if (selection.some((lesson) => holds(lesson, start)))
    return selection.filter((lesson) => !holds(lesson, start));
  // A trial lesson replaces the earlier choice, so the limit doesn't matter here.
  if (!isNormal) return [{ Time: start, EndTime: start + HALF_HOUR }];
  if (selection.length >= lessonsNeeded(isNormal)) return 'tooMany';
  if ([start, start + HALF_HOUR].some((half) => cellState(half, diary) !== 'free')) return 'partlyTaken';
  // The spread makes a new array, so sort leaves the diary's own selection as it was.
  return [...selection, { Time: start, EndTime: start + HOUR }].sort((one, other) => one.Time - other.Time);
};

/**
 * Optional params become null rather than undefined, which JSON would leave out. Each lesson is
 * copied with both confirmation flags off.
 */
export const bookingDetail = (
  params: PremiumBookingParams,
  selection: readonly LessonDateTime[],
): PremiumBookingDetail => ({
  CaseType: CaseType.premiumTutor,
  isTrialLesson: params.lessonType === 'trial',
  isTrialDiscount: params.isTrialDiscount ?? null,
  isFirstMatched: !params.isMatchedBefore,
  Subject: params.Subject ?? null,
  ID: params.CID ?? null,
  TID: params.TID,
  Price: params.Price ?? null,
  TutorPrice: params.TutorPrice ?? null,
  Level: params.Level ?? null,
  HourPerLesson: params.HourPerLesson ?? null,
  NumOfClass: params.NumOfClass ?? null,
  TutorialMode2: params.TutorialMode2 ?? null,
  TutorialMode3: params.TutorialMode3 ?? null,
  LessonDateTime: selection.map((lesson) => ({
    ...lesson,
    isShowConfirmation: false,
    isTutorConfirm: false,
  })),
});
