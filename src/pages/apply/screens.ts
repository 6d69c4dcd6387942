import { TutorCourseTermsConditionPage } from './courseRules/TutorCourseTermsConditionPage';
import { TutorApplicationHistoryPage } from './list/TutorApplicationHistoryPage';

/** The tutor's lesson tab and the rules of courses. */
export const applyScreens = {
  TutorApplicationHistoryPage: () => TutorApplicationHistoryPage,
  TutorCourseTermsConditionPage: () => TutorCourseTermsConditionPage,
};
