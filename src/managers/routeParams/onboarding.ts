import type { PageParams } from './common';

export type OnboardingRoutes = {
  StudentWelcomePage: PageParams | undefined;
  StudentLastPage: PageParams | undefined;
  TutorWellcomePage: PageParams | undefined;
  TutorSexPage: PageParams | undefined;
  TutorEducationalPage: PageParams | undefined;
  TutorExamPage: PageParams | undefined;
  TutorTeachingPage: PageParams | undefined;
  StudentPreferedSubjectsPage: PageParams | undefined;
  StudentLocationPage: PageParams | undefined;
  StudentYearPage: PageParams | undefined;
  StudentSexPage: PageParams | undefined;
  StudentFinishPage: PageParams | undefined;
};
