import { now } from '@/platform/clock';
import { deviceOS } from '@/platform/device';
import { AppStatusManager } from '@/session/AppStatusManager';
import type { UserType } from '@/session/types';
import { AnalyticsManager } from './AnalyticsManager';
import { navigate, openInTab, showTabStart } from './navigation';
import type { LinkParams } from './outsideParams';

/** The tab that a role sees first. */
export const HOME_TAB = { TUTOR: 'CaseList', STUDENT: 'StudentSubjectHome' } as const;

/** The login page of each role. */
export const LOGIN_PAGE = { TUTOR: 'TutorLoginPage', STUDENT: 'StudentLoginPage' } as const;

/** Tutors who aren't logged in have tabs of their own. */
export const tutorTabsRoute = () =>
  AppStatusManager.isUserLogin() ? 'AfterLoginTutorMain' : 'BeforeLoginTutorMain';

export const openHome = (role: UserType): void =>
  role === 'TUTOR'
    ? navigate(tutorTabsRoute(), { screen: HOME_TAB.TUTOR })
    : navigate('AfterLoginStudentMain', { screen: HOME_TAB.STUDENT });

/** Closes every page above the tutor's case list, also for a guest. */
export const showCaseList = (): void => showTabStart(tutorTabsRoute(), HOME_TAB.TUTOR);

export const showStudentHome = (): void => showTabStart('AfterLoginStudentMain', HOME_TAB.STUDENT);

export const showMyCases = (): void => showTabStart('AfterLoginStudentMain', 'ChatRoomHistory');

/** A new case is written in the wizard on Android, and on one page elsewhere. */
export const createCaseRoute = () => (deviceOS() === 'android' ? 'CreateCaseV2' : 'CreateCase');

export interface LinkRow {
  role: UserType;
  /** "needed" if only logged-in users see the page, "tried" if guests see it too. */
  login: 'needed' | 'tried';
  /**
   * The role of this link is kept for the next start even if nobody has a saved login, so that the start doesn't ask
   * for it.
   */
  keepsStoredRole?: true;
  /** The first page for a user who can't be logged in, if neither the link's page nor the login page is right. */
  withoutLogin?: 'StartPage';
  /** Opens the page, if the link has the ids that it needs. Without `open` the link leads to the role's home. */
  open?: (link: LinkParams) => void;
}

const from = 'URL';

/** What a shared link opens, by its `type`. */
const linkTargets: Record<string, LinkRow> = {
  caseProfile: {
    role: 'TUTOR',
    login: 'tried',
    open: ({ id }) => id && navigate('CaseInfo', { ID: id, time: now(), from }),
  },
  applicationDetail: {
    role: 'TUTOR',
    login: 'needed',
    open: ({ cid }) =>
      cid &&
      openInTab('AfterLoginTutorMain', 'AppHistory', {
        screen: 'TutorApplicationDetailPage',
        params: { ID: cid, Type: 0, from },
      }),
  },
  chatroomtutor: {
    role: 'TUTOR',
    login: 'needed',
    open: ({ cid, sid, tid }) =>
      cid &&
      sid &&
      tid &&
      openInTab('AfterLoginTutorMain', 'ChatHistory', {
        screen: 'HistoryChatroom',
        params: { caseId: cid, studentId: sid, tutorId: tid, from },
      }),
  },
  logintutor: { role: 'TUTOR', login: 'needed' },
  tutorProfile: {
    role: 'STUDENT',
    login: 'tried',
    open: ({ id, profileType }) => {
      if (!id) return;
      AnalyticsManager.logEvent('C_Student_Home_Tutor');
      const level = AppStatusManager.getStudentLevel();
      navigate('TutorInfo', {
        ID: id,
        profileType,
        level,
        shopping: true,
        showRecommend: true,
        caseType: 1,
        from,
      });
    },
  },
  courseDetail: {
    role: 'STUDENT',
    login: 'tried',
    open: ({ code }) => code && navigate('StudentLiveTutorialDetailPageV2', { CourseCode: code }),
  },
  courseTutor: {
    role: 'STUDENT',
    login: 'tried',
    open: ({ tid }) => tid && navigate('StudentLiveTutorDetailPage', { TID: tid }),
  },
  notes: { role: 'STUDENT', login: 'tried' },
  referral: { role: 'STUDENT', login: 'tried' },
  chatroom: {
    role: 'STUDENT',
    login: 'needed',
    open: ({ cid, tid }) => cid && tid && navigate('Chatroom', { caseId: cid, TID: tid }),
  },
  appliedcourse: {
    role: 'STUDENT',
    login: 'needed',
    open: ({ code }) => code && navigate('StudentLiveAppliedDetailPage', { CourseCode: code }),
  },
  caseApplication: {
    role: 'STUDENT',
    login: 'needed',
    open: ({ cid }) => {
      showMyCases();
      if (cid) navigate('StudentCaseApplicationsV2', { caseId: cid });
    },
  },
  loginstudent: { role: 'STUDENT', login: 'needed' },
  schatlist: {
    role: 'STUDENT',
    login: 'tried',
    withoutLogin: 'StartPage',
    open: showMyCases,
  },
  premiumTutor: {
    role: 'STUDENT',
    login: 'tried',
    keepsStoredRole: true,
    open: () =>
      openInTab('AfterLoginStudentMain', 'StudentSubjectHome', {
        screen: 'StudentPremiumTutorialPoster',
        params: { from: 'LoadingPage' },
      }),
  },
  resources: {
    role: 'STUDENT',
    login: 'tried',
    open: ({ subject }) => showTabStart('AfterLoginStudentMain', 'StudentResourceHome', { subject }),
  },
  postsDetail: {
    role: 'STUDENT',
    login: 'tried',
    open: ({ PID }) => PID && navigate('StudentSharePostsDetail', { PID }),
  },
};

/** The role for which a link invites to sign up, if it does. */
export const invitedRole = (type?: string): UserType | undefined =>
  type === 'registertutor' ? 'TUTOR' : type === 'registerstudent' ? 'STUDENT' : undefined;

/**
 * The row of a link. Its `type` comes from outside and may be something like "toString", so only the table's own keys
 * count.
 */
export const linkTargetOf = (type = ''): LinkRow | undefined =>
  Object.hasOwn(linkTargets, type) ? linkTargets[type] : undefined;
