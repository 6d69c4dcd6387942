import { isSkill } from '@/data/subjects';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { requireLogin } from '@/marketplace/account/guestGate';
import { AppStatusManager } from '@/session/AppStatusManager';

/** True for a logged-in user. A guest is asked to sign up or log in. */
export const showLoginRegisterDialog = (): boolean =>
  requireLogin({ title: 'General.backMain', event: 'C_Guest_Student_Home' });

export const logSubjectSearch = (subject: string): void => {
  const event = AppStatusManager.isUserLogin() ? 'C_Student_Home_Subject' : 'C_Quest_Student_Home_Subject';
  AnalyticsManager.logEvent(event, { subject });
  AnalyticsManager.logEvent(`${event}_${subject}`);
};

/** `second` is the instrument or the language. For any other subject, it is the international exam. */
export const switchToFilterPage = (passSubjectId: string, second?: string): void => {
  logSubjectSearch(passSubjectId);
  navigate(
    'SearchCase',
    isSkill(passSubjectId)
      ? { passSubjectId, otherValue: second }
      : { passSubjectId, examType: second ?? null },
  );
};

export const openTutorFromHome = (ID: number, from: 'TopRank' | 'OnlineTutor'): void =>
  navigate('TutorInfo', {
    ID,
    from,
    level: AppStatusManager.getStudentLevel(),
    shopping: true,
    showRecommend: true,
    caseType: 1,
  });
