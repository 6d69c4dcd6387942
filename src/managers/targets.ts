import { now } from '@/platform/clock';
import { AppStatusManager } from '@/session/AppStatusManager';
import type { URLParam, UserType } from '@/session/types';
import { toWholeNumber } from '@/tools/texts';
import { AnalyticsManager } from './AnalyticsManager';
import { navigate, navigateUnchecked } from './navigation';
import type { RootRoute } from './rootRoutes';
import type { PageParams } from './routeParams';

/** A page to open: on the root stack, or inside a main tab of the role that it belongs to. */
export type Target =
  | { route: RootRoute; params?: PageParams; event?: string }
  | { tab: string; screen?: string; params?: PageParams };

const MAIN_TABS = { TUTOR: 'AfterLoginTutorMain', STUDENT: 'AfterLoginStudentMain' } as const;

/** The tab that a role sees first. */
export const HOME_TAB = { TUTOR: 'CaseList', STUDENT: 'StudentSubjectHome' } as const;

/** Where a role logs in. */
export const LOGIN_PAGE = { TUTOR: 'TutorLoginPage', STUDENT: 'StudentLoginPage' } as const;

/** The tab navigator in which a role's tabs live; tutors who only look around have one of their own. */
export const mainTabsOf = (
  role: UserType,
): 'AfterLoginTutorMain' | 'AfterLoginStudentMain' | 'BeforeLoginTutorMain' =>
  role === 'TUTOR' && !AppStatusManager.isUserLogin() ? 'BeforeLoginTutorMain' : MAIN_TABS[role];

export const openHome = (role: UserType): void => navigate(mainTabsOf(role), { screen: HOME_TAB[role] });

/** Opens a target; the first page of its tab lies below it, so that back leads there. */
export const openTarget = (role: UserType, target: Target): void => {
  if ('event' in target && target.event) AnalyticsManager.logEvent(target.event);
  if ('route' in target) navigateUnchecked(target.route, target.params);
  else {
    const { tab, screen = tab, params } = target;
    navigate(mainTabsOf(role), { screen: tab, params: { screen, params, initial: false } });
  }
};

interface LinkRow {
  role: UserType;
  /** Whether the page is only for a logged-in user, better with one, or the same for everybody. */
  login: 'needed' | 'tried' | 'none';
  /** For a guest the link changes nothing about the role that the next start logs in. */
  keepsStoredRole?: true;
  /** Where the app opens for somebody who isn't logged in, when neither the page nor the login page will do. */
  withoutLogin?: RootRoute;
  /** The page above the role's home; none when the home itself is meant. */
  target?: (param: URLParam) => Target;
}

const FROM_LINK = { from: 'URL' };

/** What a shared link opens, by its `type`. */
const linkTargets: Record<string, LinkRow> = {
  caseProfile: {
    role: 'TUTOR',
    login: 'tried',
    target: ({ id }) => ({ route: 'CaseInfo', params: { ID: toWholeNumber(id), time: now(), ...FROM_LINK } }),
  },
  applicationDetail: {
    role: 'TUTOR',
    login: 'needed',
    target: ({ cid }) => ({
      tab: 'AppHistory',
      screen: 'TutorApplicationDetailPage',
      params: { ID: toWholeNumber(cid), Type: 0, ...FROM_LINK },
    }),
  },
  chatroomtutor: {
    role: 'TUTOR',
    login: 'needed',
    target: ({ cid, sid, tid }) => ({
      tab: 'ChatHistory',
      screen: 'HistoryChatroom',
      params: {
        caseId: toWholeNumber(cid),
        studentId: toWholeNumber(sid),
        tutorId: toWholeNumber(tid),
        ...FROM_LINK,
      },
    }),
  },
  logintutor: { role: 'TUTOR', login: 'needed' },
  tutorProfile: {
    role: 'STUDENT',
    login: 'tried',
    target: ({ id }) => ({
      route: 'TutorInfo',
      event: 'C_Student_Home_Tutor',
      params: {
        ID: toWholeNumber(id),
        level: AppStatusManager.getStudentLevel(),
        shopping: true,
        showRecommend: true,
        caseType: 1,
        ...FROM_LINK,
      },
    }),
  },
  courseDetail: {
    role: 'STUDENT',
    login: 'tried',
    target: ({ code }) => ({ route: 'StudentLiveTutorialDetailPageV2', params: { CourseCode: code } }),
  },
  courseTutor: {
    role: 'STUDENT',
    login: 'tried',
    target: ({ tid }) => ({ route: 'StudentLiveTutorDetailPage', params: { TID: toWholeNumber(tid) } }),
  },
  notes: { role: 'STUDENT', login: 'tried' },
  referral: { role: 'STUDENT', login: 'tried' },
  chatroom: {
    role: 'STUDENT',
    login: 'needed',
    target: ({ cid, tid }) => ({
      route: 'Chatroom',
      params: { caseId: toWholeNumber(cid), TID: toWholeNumber(tid) },
    }),
  },
  appliedcourse: {
    role: 'STUDENT',
    login: 'needed',
    target: ({ code }) => ({ route: 'StudentLiveAppliedDetailPage', params: { CourseCode: code } }),
  },
  caseApplication: {
    role: 'STUDENT',
    login: 'needed',
    target: ({ cid }) => ({ route: 'StudentCaseApplicationsV2', params: { caseId: toWholeNumber(cid) } }),
  },
  loginstudent: { role: 'STUDENT', login: 'needed' },
  schatlist: {
    role: 'STUDENT',
    login: 'tried',
    withoutLogin: 'StartPage',
    target: () => ({ tab: 'ChatRoomHistory' }),
  },
  premiumTutor: {
    role: 'STUDENT',
    login: 'tried',
    keepsStoredRole: true,
    target: () => ({
      tab: 'StudentSubjectHome',
      screen: 'StudentPremiumTutorialPoster',
      params: { from: 'LoadingPage' },
    }),
  },
  resources: {
    role: 'STUDENT',
    login: 'tried',
    target: ({ tabIndex, subject }) => ({ tab: 'StudentResourceHome', params: { tabIndex, subject } }),
  },
  postsDetail: {
    role: 'STUDENT',
    login: 'none',
    target: ({ id }) => ({ route: 'StudentSharePostsDetail', params: { PID: id } }),
  },
};

/** The row of a link. Its type comes from outside, and may be a name that every object has. */
export const linkTargetOf = (type = ''): LinkRow | undefined =>
  Object.hasOwn(linkTargets, type) ? linkTargets[type] : undefined;
