import { showTabStart } from '@/managers/navigation';
import { tutorTabsRoute } from '@/managers/targets';

/** Closes every page above the tutor's case list, also for a guest, whose tabs have a route of their own. */
export const showCaseList = (): void => showTabStart(tutorTabsRoute(), 'CaseList');

export const showStudentHome = (): void => showTabStart('AfterLoginStudentMain', 'StudentSubjectHome');
