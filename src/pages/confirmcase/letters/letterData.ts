import type { LessonDateTime, MatchCaseRecord } from '@/net/records';

/** What a letter is written from. */
export interface ConfirmationLetterData {
  price?: number;
  /** Counted as in the case's own `HourPerLesson`. */
  hourPerLesson?: number;
  firstLessonTime?: number;
  lessonGroup?: readonly LessonDateTime[];
  /** Lessons a week. */
  numberLeson?: number;
  /** The amount of the coupon in use; absent or 0 offers the choice of one, `NO_COUPONS` says nothing of them. */
  couponPrice?: number;
  /** The reader accepts the other side's proposal with it. */
  isAcceptance?: boolean;
  caseDetail: MatchCaseRecord;
}

export const NO_COUPONS = -1;

/** The case at the fee and the hours of the letter. */
export const caseOfLetter = ({ price = 0, hourPerLesson = 0, caseDetail }: ConfirmationLetterData) => ({
  ...caseDetail,
  Price: price,
  HourPerLesson: hourPerLesson,
});
