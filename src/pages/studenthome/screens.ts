/*
 * Maps route names to the screens of the student's home for a navigator to register.
 */
import { StudentSpeedDatingHomePage } from './online/StudentSpeedDatingHomePage';
import { StudentPremiumTutorDateSelectionV2 } from './premium/StudentPremiumTutorDateSelectionV2';
import { StudentPremiumTutorialPoster } from './premium/StudentPremiumTutorialPoster';
import { StudentPremiumTutorSuccess } from './premium/StudentPremiumTutorSuccess';
import { StudentSubjectHomePage } from './StudentSubjectHomePage';

/** The student's home, and the ways from it to a tutor. */
export const studentHomeScreens = {
  // The keys are the names that navigate uses, and may differ from the component's. Each value is
  // a function that returns the component, not the component itself.
  StudentSubjectHome: () => StudentSubjectHomePage,
  StudentSpeedDatingHomePage: () => StudentSpeedDatingHomePage,
  StudentPremiumTutorialPoster: () => StudentPremiumTutorialPoster,
  StudentPremiumTutorDateSelectionV2: () => StudentPremiumTutorDateSelectionV2,
  StudentPremiumTutorSuccess: () => StudentPremiumTutorSuccess,
};
