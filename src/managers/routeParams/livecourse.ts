import type { CourseMaterial, CourseRecord, ReplayEntry } from '@/net/records';
import type { PageKey } from './common';

interface OfCourse {
  CourseCode?: string;
}

export interface CourseDetailParams extends OfCourse {
  /** Who opened the page from outside the app: back then leads to the main tabs. */
  from?: string;
  /** Nothing to register with. */
  isHideBottomTab?: boolean;
  /** Without the tutor's other courses. */
  noRecommend?: boolean;
  /** The tutor's card leads nowhere. */
  noTutorDetail?: boolean;
  /** Where a payment ends; without it, on this page. */
  go_back_key?: PageKey;
}

export type LiveCourseRoutes = {
  StudentRelatedLiveTutorialDetailPage: CourseDetailParams | undefined;
  Example: undefined;
  VideoPlayerPage: ReplayEntry | undefined;
  StudentLiveTutorialDetailPage: CourseDetailParams | undefined;
  StudentLiveTutorialDetailPageV2: CourseDetailParams | undefined;
  StudentLiveTrialDetailPage: (OfCourse & { from?: string }) | undefined;
  /** `isEnterZoom` joins the meeting as soon as it is known. */
  StudentLiveAppliedDetailPage: (OfCourse & { isEnterZoom?: boolean }) | undefined;
  /** Notes that are given are shown as they are, without lessons. */
  StudentLiveMaterialPage: (OfCourse & { Material?: CourseMaterial[] }) | undefined;
  StudentLiveTutorialCartPage: undefined;
  StudentTutorialRegisterPage: (OfCourse & { courseInfo?: CourseRecord; go_back_key?: PageKey }) | undefined;
  StudentTutorialSuccessPage: { courseInfo?: CourseRecord } | undefined;
  StudentLivePaymentStatusPage: { courseInfo?: CourseRecord } | undefined;
  StudentLiveTutorDetailPage: { TID?: number } | undefined;
  /** `tag` is the chip to begin with. */
  StudentLiveTutorialListPage: { tag?: string } | undefined;
  StudentLiveClassroomPage: OfCourse | undefined;
};
