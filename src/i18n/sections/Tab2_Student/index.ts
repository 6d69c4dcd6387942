export { RowItemTutorInfo } from './RowItemTutorInfo';
export { StudentLessonHistoryPage } from './StudentLessonHistoryPage';
