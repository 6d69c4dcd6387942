export { CaseListPage } from './CaseListPage';
export { TutorCourseChargeDetailView } from './TutorCourseChargeDetailView';
