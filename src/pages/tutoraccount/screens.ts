import { TutorAccountSummaryPage } from './summary/TutorAccountSummaryPage';

/** The tutor's account, by the name of the screen. */
export const tutorAccountScreens = {
  TutorAccountSummaryPage: () => TutorAccountSummaryPage,
};
