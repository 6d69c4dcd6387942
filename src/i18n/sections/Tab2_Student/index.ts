export { AdjustTutorSalary } from './AdjustTutorSalary';
export { CurrentRequestInvitation } from './CurrentRequestInvitation';
export { RecommendTutorPage } from './RecommendTutorPage';
export { RowItemTutorInfo } from './RowItemTutorInfo';
export { StudentCaseApplicationsPage } from './StudentCaseApplicationsPage';
export { StudentFavouriteTutor } from './StudentFavouriteTutor';
export { StudentLessonHistoryPage } from './StudentLessonHistoryPage';
