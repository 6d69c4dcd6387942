import type { CourseMaterial, CourseRecord, ReplayEntry } from '@/net/records';
import type { PageKey } from './common';

interface OfCourse {
  CourseCode?: string;
}

export interface CourseDetailParams extends OfCourse {
  /** Set when a link or notification opened the page: back then leads to the main tabs. */
  from?: string;
  /** Hides the button for registering. */
  isHideBottomTab?: boolean;
  /** Hides the tutor's other courses. */
  noRecommend?: boolean;
  /** The tutor's card can't be pressed. */
  noTutorDetail?: boolean;
  /** The page to return to after paying; by default this one. */
  go_back_key?: PageKey;
}

export type LiveCourseRoutes = {
  StudentRelatedLiveTutorialDetailPage: CourseDetailParams | undefined;
  Example: undefined;
  VideoPlayerPage: ReplayEntry | undefined;
  StudentLiveTutorialDetailPage: CourseDetailParams | undefined;
  StudentLiveTutorialDetailPageV2: CourseDetailParams | undefined;
  StudentLiveTrialDetailPage: (OfCourse & { from?: string }) | undefined;
  /** With `isEnterZoom` the page joins the video meeting as soon as it has loaded. */
  StudentLiveAppliedDetailPage: (OfCourse & { isEnterZoom?: boolean }) | undefined;
  /** With `Material` the page shows just these notes, not sorted by lessons. */
  StudentLiveMaterialPage: (OfCourse & { Material?: CourseMaterial[] }) | undefined;
  StudentLiveTutorialCartPage: undefined;
  StudentTutorialRegisterPage: (OfCourse & { courseInfo?: CourseRecord; go_back_key?: PageKey }) | undefined;
  StudentTutorialSuccessPage: { courseInfo?: CourseRecord } | undefined;
  StudentLivePaymentStatusPage: { courseInfo?: CourseRecord } | undefined;
  StudentLiveTutorDetailPage: { TID?: number } | undefined;
  /** `tag` is the filter that is chosen first. */
  StudentLiveTutorialListPage: { tag?: string } | undefined;
  StudentLiveClassroomPage: OfCourse | undefined;
};
