export { CaseDetail } from './CaseDetail';
export { TutorApplicationDetailPage } from './TutorApplicationDetailPage';
export { TutorApplyCase } from './TutorApplyCase';
