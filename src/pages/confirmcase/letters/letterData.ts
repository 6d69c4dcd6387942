import type { LessonDateTime, MatchCaseRecord } from '@/net/records';

/** What a confirmation letter shows. */
export interface ConfirmationLetterData {
  price?: number;
  /** In the unit of the case's own `HourPerLesson`. */
  hourPerLesson?: number;
  firstLessonTime?: number;
  lessonGroup?: readonly LessonDateTime[];
  /** Lessons a week. */
  numberLeson?: number;
  /** The amount of the coupon in use. Without one, the letter offers a choice; `NO_COUPONS` hides that. */
  couponPrice?: number;
  caseDetail: MatchCaseRecord;
}

export const NO_COUPONS = -1;

/** The case with the letter's fee and hours. */
export const caseOfLetter = ({ price = 0, hourPerLesson = 0, caseDetail }: ConfirmationLetterData) => ({
  ...caseDetail,
  Price: price,
  HourPerLesson: hourPerLesson,
});
