export { CaseListPage } from './CaseListPage';
export { TutorApplyCaseSuccess } from './TutorApplyCaseSuccess';
export { TutorApplyCaseSuccessRemind } from './TutorApplyCaseSuccessRemind';
export { TutorCourseChargeDetailView } from './TutorCourseChargeDetailView';
