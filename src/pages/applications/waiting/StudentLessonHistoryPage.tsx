import { usePage } from '@/components/page/usePage';
import { MyCasesPage } from '../MyCasesPage';
import { StudentClassWaiting } from './StudentClassWaiting';

/** The student's requests that still look for tutors. */
export const StudentLessonHistoryPage = () => (
  <MyCasesPage
    isOnPicture
    page={usePage('S_Student_Learning_Page')}
    listName="S_Student_CaseMatching"
    hostName="Learning_Page"
  >
    {(scroll) => <StudentClassWaiting scroll={scroll} />}
  </MyCasesPage>
);
