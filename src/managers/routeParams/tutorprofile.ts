import type { PageParams } from './common';

export type TutorProfileRoutes = {
  StudentCommentPage: PageParams | undefined;
  TutorEditProfilePage: PageParams | undefined;
  TutorEditProfileIntroPage: PageParams | undefined;
  TutorProfileCompleteEditPage: PageParams | undefined;
  TutorProfileTimeTableEditPage: PageParams | undefined;
  TutorDetailPage: PageParams | undefined;
  TutorAudioVideoSamplePage: PageParams | undefined;
};
