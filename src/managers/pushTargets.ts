import { deviceOS } from '@/platform/device';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';
import type { UserType } from '@/session/types';
import type { RootRoute } from './rootRoutes';
import type { PageParams } from './routeParams';
import { HOME_TAB, type Target } from './targets';

type TargetMaker = (params: PageParams) => Target;

const page =
  (route: RootRoute, extra: (params: PageParams) => PageParams = () => ({})): TargetMaker =>
  (params) => ({ route, params: { ...params, ...extra(params) } });

const inTab =
  (tab: string, screen = tab, extra: PageParams = {}): TargetMaker =>
  (params) => ({ tab, screen, params: { ...params, ...extra } });

/** Some pages count their tabs from 0, while notifications count them from 1. */
const tabFromCode = ({ code }: PageParams): PageParams => {
  const number = Number.parseInt(String(code), 10);
  return { tabIndex: Number.isNaN(number) ? undefined : number - 1 };
};

const couponFromCode = ({ code }: PageParams): PageParams => ({ CouponCode: code });

const caseApplications: TargetMaker = (params) =>
  AsyncStorageManager.getFirebaseConfig('show_new_student_case_application')
    ? { route: 'StudentCaseApplicationsV2', params }
    : { tab: 'ChatRoomHistory', screen: 'StudentCaseApplications', params };

/** What a notification opens, by its page key and the role of the user; a role without a row sees its home. */
export const PushPageTable: Record<string, Partial<Record<UserType, TargetMaker>>> = {
  TutorApplicationDetailPage: { TUTOR: inTab('AppHistory', 'TutorApplicationDetailPage') },
  HistoryChatroom: { TUTOR: inTab('ChatHistory', 'HistoryChatroom') },
  HistoryChatroomManual: { TUTOR: page('HistoryChatroomManual') },
  CaseInfo: { TUTOR: page('CaseInfo') },
  TutorReferral: { TUTOR: inTab('DiscountPage') },
  TutorJetso: { TUTOR: page('TutorDiscountPage', tabFromCode) },
  TutorCouponInput: {
    TUTOR: page('StudentCouponPage', couponFromCode),
    STUDENT: page('StudentCouponPage', couponFromCode),
  },
  StudentCouponInput: {
    TUTOR: page('StudentCouponPage', couponFromCode),
    STUDENT: page('StudentCouponPage', couponFromCode),
  },
  StudentCaseApplications: { STUDENT: caseApplications },
  Chatroom: { STUDENT: page('Chatroom') },
  ChatroomManual: { STUDENT: page('ChatroomManual') },
  StudentReferral: { STUDENT: page('StudentDiscountPage', tabFromCode) },
  StudentResourceVideo: { STUDENT: inTab('StudentResourceHome', undefined, { tabIndex: 0 }) },
  StudentResourceNotes: { STUDENT: inTab('StudentResourceHome', undefined, { tabIndex: 1 }) },
  StudentCreateCase: {
    STUDENT: (params) => ({ route: deviceOS() === 'android' ? 'CreateCaseV2' : 'CreateCase', params }),
  },
  StudentLiveTutorialListPage: { STUDENT: inTab('StudentLiveHome', 'StudentLiveTutorialListPage') },
  StudentLiveTutorialDetailPage: {
    STUDENT: page('StudentLiveTutorialDetailPage', ({ code }) => ({ CourseCode: code })),
  },
};

/** The page that a notification names, for the user who taps it. */
export const pushTarget = (key: string | undefined, role: UserType, params: PageParams): Target => {
  const make = PushPageTable[key ?? '']?.[role] ?? inTab(HOME_TAB[role]);
  return make({ from: 'CloudMessagingManager', ...params });
};
