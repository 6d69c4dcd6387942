export { StudentLessonHistoryPage } from './StudentLessonHistoryPage';
