import type { PageParams } from './common';

export type LiveCourseRoutes = {
  StudentRelatedLiveTutorialDetailPage: PageParams | undefined;
  Example: PageParams | undefined;
  VideoPlayerPage: PageParams | undefined;
  StudentLiveTutorialDetailPage: PageParams | undefined;
  StudentLiveTutorialDetailPageV2: PageParams | undefined;
  StudentLiveTrialDetailPage: PageParams | undefined;
  StudentLiveAppliedDetailPage: PageParams | undefined;
  StudentLiveMaterialPage: PageParams | undefined;
  StudentLiveTutorialCartPage: PageParams | undefined;
  StudentTutorialRegisterPage: PageParams | undefined;
  StudentTutorialSuccessPage: PageParams | undefined;
  StudentLivePaymentStatusPage: PageParams | undefined;
  StudentLiveTutorDetailPage: PageParams | undefined;
  StudentLiveTutorialListPage: PageParams | undefined;
  StudentLiveClassroomPage: PageParams | undefined;
};
