/*
 * Maps each route name to a function that returns the page component for it. The values are
 * functions rather than the components themselves, so a component is read only when its function
 * is called, not when this object is built. A new page needs both its import and an entry here.
 */
import { TutorApplyCaseSuccess } from './applied/TutorApplyCaseSuccess';
import { TutorApplyCaseSuccessRemind } from './applied/TutorApplyCaseSuccessRemind';
import { TutorApplyRecommendCaseSuccess } from './applied/TutorApplyRecommendCaseSuccess';
import { TutorCourseTermsConditionPage } from './courseRules/TutorCourseTermsConditionPage';
import { TutorApplicationDetailPage } from './detail/TutorApplicationDetailPage';
import { EditIntro } from './editors/EditIntro';
import { UpdateTextView } from './editors/UpdateTextView';
import { TutorApplicateHistoryRecordPage } from './history/TutorApplicateHistoryRecordPage';
import { TutorApplicationHistoryPage } from './list/TutorApplicationHistoryPage';
import { TutorShortTermCaseNoticePage } from './notice/TutorShortTermCaseNoticePage';
import { SimilarCasePage } from './similar/SimilarCasePage';

/** The tutor's applications, the pages around them, and the rules of courses. */
export const applyScreens = {
  // The one entry whose key differs from its component's name. Routes are found by the key, so
  // renaming the component changes nothing for callers, while renaming the key does.
  AppHistory: () => TutorApplicationHistoryPage,
  TutorCourseTermsConditionPage: () => TutorCourseTermsConditionPage,
  UpdateTextView: () => UpdateTextView,
  EditIntro: () => EditIntro,
  TutorApplyCaseSuccess: () => TutorApplyCaseSuccess,
  TutorApplyCaseSuccessRemind: () => TutorApplyCaseSuccessRemind,
  TutorApplyRecommendCaseSuccess: () => TutorApplyRecommendCaseSuccess,
  TutorApplicationDetailPage: () => TutorApplicationDetailPage,
  TutorApplicateHistoryRecordPage: () => TutorApplicateHistoryRecordPage,
  SimilarCasePage: () => SimilarCasePage,
  TutorShortTermCaseNoticePage: () => TutorShortTermCaseNoticePage,
};
