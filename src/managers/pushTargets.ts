import { AppStatusManager } from '@/session/AppStatusManager';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';
import type { UserType } from '@/session/types';
import { navigate, openInTab, showTabStart } from './navigation';
import type { PushParams } from './outsideParams';
import { createCaseRoute, showCaseList, showMyCases, showStudentHome } from './targets';

/**
 * Opens the page of a notification. If the id of its case or tutor is missing, it opens the list in which the user can
 * find them.
 */
type Opener = (params: PushParams) => void;

const HOME: Record<UserType, Opener> = { TUTOR: showCaseList, STUDENT: showStudentHome };

const application: Opener = ({ ID, Type, isLocked, from }) =>
  ID
    ? openInTab('AfterLoginTutorMain', 'AppHistory', {
        screen: 'TutorApplicationDetailPage',
        params: { ID, Type, isLocked, from },
      })
    : showTabStart('AfterLoginTutorMain', 'AppHistory');

const caseInfo: Opener = ({ ID, caseId, Type, Status, from }) => {
  if (ID || caseId) navigate('CaseInfo', { ID, caseId, Type, Status, from });
  else showCaseList();
};

const tutorRoom =
  (screen: 'HistoryChatroom' | 'HistoryChatroomManual'): Opener =>
  ({ caseId, studentId, tutorId = Number(AppStatusManager.getId()), studentName, from }) => {
    if (!caseId || !studentId) return showTabStart('AfterLoginTutorMain', 'ChatHistory');
    const params = { caseId, studentId, tutorId, studentName, from };
    if (screen === 'HistoryChatroom') openInTab('AfterLoginTutorMain', 'ChatHistory', { screen, params });
    else navigate(screen, params);
  };

const studentRoom =
  (route: 'Chatroom' | 'ChatroomManual'): Opener =>
  ({ caseId, tutorId, nickName, from }) =>
    caseId && tutorId ? navigate(route, { caseId, TID: tutorId, nickName, from }) : showMyCases();

const applicants: Opener = ({ caseId, isFullList, from }) => {
  if (!caseId) return showMyCases();
  const params = { caseId, isFullList, from };
  if (!AsyncStorageManager.getFirebaseConfig('show_new_student_case_application'))
    return openInTab('AfterLoginStudentMain', 'ChatRoomHistory', {
      screen: 'StudentCaseApplications',
      params,
    });
  showMyCases();
  navigate('StudentCaseApplicationsV2', params);
};

/** Notifications count the cards from 1, the page from 0. */
const offers =
  (route: 'TutorDiscountPage' | 'StudentDiscountPage'): Opener =>
  ({ code = '', from }) => {
    const place = Number.parseInt(code, 10);
    navigate(route, { tabIndex: Number.isNaN(place) ? undefined : place - 1, from });
  };

const coupon: Opener = ({ code, imageUrl, from }) =>
  navigate('StudentCouponPage', { CouponCode: code, imageUrl, from });

/** An open page for a new case may still hold the answers of a case that has been posted, so it is closed first. */
const createCase: Opener = ({ newCase }) => {
  showStudentHome();
  navigate(createCaseRoute(), newCase);
};

const resources: Opener = ({ subject }) =>
  showTabStart('AfterLoginStudentMain', 'StudentResourceHome', { subject });

/** Does nothing if the tab of the courses is switched off. */
const courseList: Opener = ({ tag }) =>
  AppStatusManager.isEnableLiveCourseDisplay() &&
  openInTab('AfterLoginStudentMain', 'StudentLiveHome', {
    screen: 'StudentLiveTutorialListPage',
    params: { tag },
  });

/** What a notification opens, by its `page` and the role of the user. Where a role has no row, its home opens. */
const PushPageTable: Record<string, Partial<Record<UserType, Opener>>> = {
  TutorApplicationDetailPage: { TUTOR: application },
  HistoryChatroom: { TUTOR: tutorRoom('HistoryChatroom') },
  HistoryChatroomManual: { TUTOR: tutorRoom('HistoryChatroomManual') },
  CaseInfo: { TUTOR: caseInfo },
  TutorReferral: { TUTOR: () => showTabStart('AfterLoginTutorMain', 'DiscountPage') },
  TutorJetso: { TUTOR: offers('TutorDiscountPage') },
  TutorCouponInput: { TUTOR: coupon, STUDENT: coupon },
  StudentCouponInput: { TUTOR: coupon, STUDENT: coupon },
  StudentCaseApplications: { STUDENT: applicants },
  Chatroom: { STUDENT: studentRoom('Chatroom') },
  ChatroomManual: { STUDENT: studentRoom('ChatroomManual') },
  StudentReferral: { STUDENT: offers('StudentDiscountPage') },
  StudentResourceVideo: { STUDENT: resources },
  StudentResourceNotes: { STUDENT: resources },
  StudentCreateCase: { STUDENT: createCase },
  StudentLiveTutorialListPage: { STUDENT: courseList },
  StudentLiveTutorialDetailPage: {
    STUDENT: ({ code, from }) => navigate('StudentLiveTutorialDetailPage', { CourseCode: code, from }),
  },
};

/** Opens the page that a notification names, for the user who taps it. */
export const openPushTarget = (key: string | undefined, role: UserType, params: PushParams): void =>
  (PushPageTable[key ?? '']?.[role] ?? HOME[role])(params);
