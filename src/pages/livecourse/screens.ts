/*
 * Maps the page names that `navigate` takes to the components of the live course pages. An entry
 * is a function that returns its component, so whoever reads the table must call it first. The
 * components themselves are imported as soon as this module loads. A key must stay the same as the
 * name used in `navigate` and `useParams`, even where the component is called something else.
 */
import { StudentLiveAppliedDetailPage } from './applied/StudentLiveAppliedDetailPage';
import { StudentLiveClassroomPage } from './applied/StudentLiveClassroomPage';
import { StudentLiveMaterialPage } from './applied/StudentLiveMaterialPage';
import { StudentLiveTutorialDetailPage } from './classic/StudentLiveTutorialDetailPage';
import { StudentLiveTutorialDetailPageV2 } from './detail/StudentLiveTutorialDetailPageV2';
import { Example } from './Example';
import { StudentLiveTutorialCartPage } from './list/StudentLiveTutorialCartPage';
import { StudentLiveTutorialListPage } from './list/StudentLiveTutorialListPage';
import { StudentLivePaymentStatusPage } from './order/StudentLivePaymentStatusPage';
import { StudentTutorialRegisterPage } from './order/StudentTutorialRegisterPage';
import { StudentTutorialSuccessPage } from './order/StudentTutorialSuccessPage';
import { StudentLiveTrialDetailPage } from './trial/StudentLiveTrialDetailPage';
import { StudentLiveTutorDetailPage } from './tutor/StudentLiveTutorDetailPage';
import { VideoPlayerPage } from './video/VideoPlayerPage';

/** Browsing, ordering and attending courses. */
export const liveCourseScreens = {
  StudentLiveTutorialListPage: () => StudentLiveTutorialListPage,
  // Two names lead to the same component; the tutor's page opens courses by this one.
  StudentRelatedLiveTutorialDetailPage: () => StudentLiveTutorialDetailPageV2,
  StudentLiveTutorialDetailPageV2: () => StudentLiveTutorialDetailPageV2,
  // Despite the similar name, this is a separate component from the V2 page, kept in another
  // folder.
  StudentLiveTutorialDetailPage: () => StudentLiveTutorialDetailPage,
  StudentLiveTrialDetailPage: () => StudentLiveTrialDetailPage,
  StudentLiveTutorDetailPage: () => StudentLiveTutorDetailPage,
  StudentTutorialRegisterPage: () => StudentTutorialRegisterPage,
  StudentTutorialSuccessPage: () => StudentTutorialSuccessPage,
  StudentLivePaymentStatusPage: () => StudentLivePaymentStatusPage,
  StudentLiveTutorialCartPage: () => StudentLiveTutorialCartPage,
  StudentLiveAppliedDetailPage: () => StudentLiveAppliedDetailPage,
  StudentLiveClassroomPage: () => StudentLiveClassroomPage,
  StudentLiveMaterialPage: () => StudentLiveMaterialPage,
  VideoPlayerPage: () => VideoPlayerPage,
  Example: () => Example,
};
