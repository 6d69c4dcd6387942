/*
 * Maps the route names of the sign-up steps to functions that return the page components. A
 * component is only looked up when its function is called. The keys are the names to navigate to,
 * so the `next` pages of useProfileStep that belong to the sign-up must match them.
 */
import { StudentFinishPage } from './StudentFinishPage';
import { StudentLastStepPage } from './StudentLastStepPage';
import { StudentLocationPage } from './StudentLocationPage';
import { StudentPreferedSubjectsPage } from './StudentPreferedSubjectsPage';
import { StudentSexPage } from './StudentSexPage';
import { StudentWellcomePage } from './StudentWellcomePage';
import { StudentYearPage } from './StudentYearPage';
import { TutorEducationalPage } from './TutorEducationalPage';
import { TutorExamPage } from './TutorExamPage';
import { TutorSexPage } from './TutorSexPage';
import { TutorTeachingPage } from './TutorTeachingPage';
import { TutorWellcomePage } from './TutorWellcomePage';

/** The steps that complete a new account. */
export const onboardingScreens = {
  TutorWellcomePage: () => TutorWellcomePage,
  TutorSexPage: () => TutorSexPage,
  TutorEducationalPage: () => TutorEducationalPage,
  TutorExamPage: () => TutorExamPage,
  TutorTeachingPage: () => TutorTeachingPage,
  StudentSexPage: () => StudentSexPage,
  StudentFinishPage: () => StudentFinishPage,
  // The route name differs from the component's name here, and navigation has to use the key.
  StudentLastPage: () => StudentLastStepPage,
  StudentWelcomePage: () => StudentWellcomePage,
  StudentYearPage: () => StudentYearPage,
  StudentLocationPage: () => StudentLocationPage,
  StudentPreferedSubjectsPage: () => StudentPreferedSubjectsPage,
};
