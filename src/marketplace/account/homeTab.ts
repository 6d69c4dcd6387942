import { showTabStart } from '@/managers/navigation';
import { AppStatusManager } from '@/session/AppStatusManager';

/** Closes every page above the tutor's case list, also for a guest, whose tabs have a route of their own. */
export const showCaseList = (): void =>
  showTabStart(AppStatusManager.isUserLogin() ? 'AfterLoginTutorMain' : 'BeforeLoginTutorMain', 'CaseList');

export const showStudentHome = (): void => showTabStart('AfterLoginStudentMain', 'StudentSubjectHome');
