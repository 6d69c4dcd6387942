import type { LessonDateTime, PremiumTutor } from '@/net/records';
import type { PremiumBookingDetail } from './studentwallet';

type CopiedIntoBooking = Pick<
  PremiumBookingDetail,
  | 'Subject'
  | 'Price'
  | 'TutorPrice'
  | 'Level'
  | 'HourPerLesson'
  | 'NumOfClass'
  | 'TutorialMode2'
  | 'TutorialMode3'
  | 'isTrialDiscount'
>;

export interface PremiumBookingParams extends Partial<CopiedIntoBooking> {
  TID: number;
  CID?: number | null;
  tutorInfo?: Pick<PremiumTutor, 'AvailableTimeSlot'> | null;
  /** For so many days from today nothing can be booked. */
  suspendDay?: number | null;
  /** "normal" for a booking of four hours. Anything else is half an hour, and "trial" makes it a trial lesson. */
  lessonType?: string | null;
  isMatchedBefore?: boolean | null;
}

export type StudentHomeRoutes = {
  StudentSpeedDatingHomePage: undefined;
  StudentSubjectHome: undefined;
  StudentPremiumTutorialPoster: { from?: string } | undefined;
  StudentPremiumTutorDateSelectionV2: PremiumBookingParams;
  StudentPremiumTutorSuccess: { LessonDateTime?: LessonDateTime[]; isTrialLesson?: boolean } | undefined;
};
