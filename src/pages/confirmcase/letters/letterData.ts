import type { LessonDateTime, MatchCaseRecord } from '@/net/records';

/** What a letter is written from. */
export interface ConfirmationLetterData {
  price?: number;
  hourPerLesson?: number;
  firstLessonTime?: number;
  lessonGroup?: readonly LessonDateTime[];
  /** Lessons a week. */
  numberLeson?: number;
  /** The amount of the coupon in use; absent or 0 offers the choice of one, `NO_COUPONS` says nothing of them. */
  couponPrice?: number;
  SalaryBase?: number;
  /** The reader accepts the other side's proposal with it. */
  isAcceptance?: boolean;
  caseDetail: MatchCaseRecord;
}

export const NO_COUPONS = -1;
