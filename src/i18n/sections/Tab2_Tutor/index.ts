export { BindCardAdvantage } from './BindCardAdvantage';
export { CaseDetail } from './CaseDetail';
export { MyApplication } from './MyApplication';
export { TevrinPassRelated } from './TevrinPassRelated';
export { TutorApplicateHistoryRecordPage } from './TutorApplicateHistoryRecordPage';
export { TutorApplicationDetailPage } from './TutorApplicationDetailPage';
export { TutorApplicationHistoryPage } from './TutorApplicationHistoryPage';
export { TutorApplyCase } from './TutorApplyCase';
