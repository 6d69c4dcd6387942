export { ConfirmCase } from './ConfirmCase';
export { CreateCase } from './CreateCase';
export { CurrentRequestInvitation } from './CurrentRequestInvitation';
export { RowItemTutorInfo } from './RowItemTutorInfo';
export { SearchCase } from './SearchCase';
export { StudentCreateCaseSuccessPage } from './StudentCreateCaseSuccessPage';
export { StudentLessonHistoryPage } from './StudentLessonHistoryPage';
