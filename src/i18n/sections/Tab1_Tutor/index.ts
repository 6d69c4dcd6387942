export { CaseListPage } from './CaseListPage';
export { CourseListPage } from './CourseListPage';
export { SignInInfo } from './SignInInfo';
export { SimilarCasePage } from './SimilarCasePage';
export { TutorApplyCaseSuccess } from './TutorApplyCaseSuccess';
export { TutorApplyCaseSuccessRemind } from './TutorApplyCaseSuccessRemind';
export { TutorCourseChargeDetailView } from './TutorCourseChargeDetailView';
export { TutorCourseTermsConditionPage } from './TutorCourseTermsConditionPage';
