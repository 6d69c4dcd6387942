import { CaseType } from '@/data/caseKinds';
import {
  isFixedCharge,
  isManualCase,
  isMatched,
  isShortTermCourse,
  isTeaching,
  type SomeCase,
} from '@/marketplace/case/caseRules';
import type { MatchCaseRecord, Proposal } from '@/net/records';
import { DAY, HOUR } from '@/tools/durations';
import type { RoomTextKey } from '../roomText';

/** True when the first lessons are paid through the platform. The tutor then ticks the terms one by one. */
export const isPrepaid = (record: SomeCase): boolean => isFixedCharge(record) || isManualCase(record);

/** True when proposals are made in the paged sheet instead of the form. */
export const usesPagedSheet = (record: SomeCase): boolean =>
  record.CaseType === CaseType.fixedCharge || isManualCase(record);

/** A course costs as many lessons as its terms list. After a renewal, that may not be the record's `NumOfClass`. */
export const withLessonCount = (record: MatchCaseRecord, terms?: Proposal): MatchCaseRecord =>
  isShortTermCourse(record) && terms?.LessonDateTime?.length
    ? { ...record, NumOfClass: terms.LessonDateTime.length }
    : record;

/**
 * True for the last lesson of a course's term, which the tutor signs only after renewing the course. Lessons with a
 * premium tutor are booked anew instead, so their last one is signed like the others.
 */
export const isRenewedFirst = (record: MatchCaseRecord | undefined, lessonTime: number): boolean =>
  record !== undefined &&
  isShortTermCourse(record) &&
  isMatched(record) &&
  !record.LessonDateTime?.some(({ Time }) => Time > lessonTime);

export const isPhoneRevealed = (record: MatchCaseRecord, time: number): boolean => {
  const { isAddPhoneNumber, StudentPaymentTime, FirstLessonTime } = record;
  if (!isTeaching(record)) return false;
  if (record.isContinuedCase) return true;
  if (!isPrepaid(record)) return Boolean(FirstLessonTime && FirstLessonTime - time <= DAY);
  return Boolean(isAddPhoneNumber || (StudentPaymentTime && time - StudentPaymentTime >= HOUR));
};

/** The text that says when the other side's phone number will show. */
export const phoneRuleText = (record: SomeCase, isTutor: boolean): RoomTextKey => {
  const key = isTutor ? 'showstudphone' : 'showtutorphone';
  return isPrepaid(record) ? `${key}_type2` : key;
};

export const startsWithinADay = (record: MatchCaseRecord, time: number): boolean => {
  const untilStart = (record.FirstLessonTime ?? 0) - time;
  return isMatched(record) && untilStart > 0 && untilStart < DAY;
};

/** True on the room's first day, when a tutor who confirms pays less. */
export const isEarlyBird = (record: MatchCaseRecord, time: number): boolean =>
  record.CaseType === CaseType.olderFixedCharge &&
  record.ApplyDiscount === 0 &&
  time - record.CreateTime < DAY;
