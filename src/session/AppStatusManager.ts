import { Colors } from '@/config/Colors';
import { BUILD_NUMBER } from '@/config/version';
import { serverTime } from '@/platform/clock';
import { createListeners } from '@/platform/listeners';
import type {
  BackendQuestion,
  BannerConfig,
  HighlightMessageItem,
  LoginPopupEntry,
  PosterPopupConfig,
  RoleLists,
  RoleStates,
  URLParam,
  UserType,
} from './types';

const MANUAL_ACCOUNTS_END = 1_719_763_200_000;
const FIXED_PRICE_START = 1_568_736_001_000;
const UNREAD_DELETED_MESSAGES_START = 1_574_803_468_119;
const ADS_EVERY = 4;
/** The second ban and any later one last for ever. */
export const LASTING_BAN = 2;

/** What belongs to the user alone. It is forgotten at the end of the session, so that the next user doesn't meet it. */
const ownState = {
  email: null as string | null,
  emailVerified: true,
  isUploadIcon: false,
  isLoginByFbOrGoogle: false,
  isAlreadyShowStudentPoster: false,
  isAlreadyShowTutorPoster: false,
  isAlreadyEnterCouponPage: false,
  isBanned: false,
  releaseTime: -1,
  bannedCount: 0,
  studentLevel: [] as string[],
  expandedTutorList: [] as number[],
  accountCreateDate: -1,
  isManualAccount: true,
  loginSuccessMessage: [] as string[],
  loginSuccessPopup: [] as LoginPopupEntry[],
};

const initialState = {
  ...ownState,
  userType: null as UserType | null,
  id: null as number | null,
  loginId: null as string | null,
  nickName: null as string | null,
  isLogin: false,
  isLogout: false,
  isDuplicateLogin: false,
  isDeletingAccount: false,
  /** The reply to a deletion of the account was lost. If the next login is refused, the account is deleted. */
  isDeletionOpen: false,
  isEnablePush: false,
  isShowTopUp: false,
  isEnableLiveCourse: false,
  /**
   * Whether to open the support chat: -1 not known yet, 0 no, 1 one of its notifications started the app, 2 one was
   * tapped later.
   */
  freshChatPopupStatus: -1,
  favouriteTutor: [] as number[] | null,
  anonymous_id: '',
  URLParam: null as URLParam | null,
  language: 'zh_hk',
  freshchatRoomID: '',
  registerWelcomeMessage: {} as Partial<Record<'student' | 'tutor', string>>,
  initPopupConfig: {} as RoleStates<PosterPopupConfig>,
  initBannerConfig: {} as RoleStates<BannerConfig>,
  liveCourseQuestion: {} as BackendQuestion,
  registerQuestion: {} as Partial<Record<'student' | 'tutor', BackendQuestion>>,
  highlightMessage: {} as RoleLists<HighlightMessageItem>,
  image: { login: [], student: [], tutor: [] } as Record<'login' | 'student' | 'tutor', string[]>,
};

type State = typeof initialState;
type Field = keyof State;

const state: State = { ...initialState };
let showsLiveCourses = false;
let adsAsked = 0;
const idListeners = createListeners<[id: number | null]>();

const GETTERS = {
  getUserType: 'userType',
  getId: 'id',
  getLoginId: 'loginId',
  getNickName: 'nickName',
  getEmail: 'email',
  getEmailVerified: 'emailVerified',
  isUserUploadIcon: 'isUploadIcon',
  isUserLogin: 'isLogin',
  isFGLogin: 'isLoginByFbOrGoogle',
  isUserLogout: 'isLogout',
  isUserDuplicateLogin: 'isDuplicateLogin',
  isDeletingAccount: 'isDeletingAccount',
  isDeletionOpen: 'isDeletionOpen',
  isUserEnablePush: 'isEnablePush',
  isAlreadyEnterCouponList: 'isAlreadyEnterCouponPage',
  getImage: 'image',
  getFavouriteTutor: 'favouriteTutor',
  getAnonymousID: 'anonymous_id',
  getReleaseTime: 'releaseTime',
  getBannedCount: 'bannedCount',
  getAccountCreateDate: 'accountCreateDate',
  getFreshchatRoomID: 'freshchatRoomID',
  getLoginSuccessMessage: 'loginSuccessMessage',
  getLoginSuccessPopup: 'loginSuccessPopup',
  getLiveCourseQuestion: 'liveCourseQuestion',
  getExpandedTutorList: 'expandedTutorList',
  getFreshChatPopupStatus: 'freshChatPopupStatus',
  getURLParam: 'URLParam',
  getLanguage: 'language',
} as const satisfies Record<string, Field>;

const SETTERS = {
  setUserType: 'userType',
  setLoginId: 'loginId',
  setNickName: 'nickName',
  setEmail: 'email',
  setEmailVerified: 'emailVerified',
  setIsUploadIcon: 'isUploadIcon',
  setIsLogin: 'isLogin',
  setIsFGLogin: 'isLoginByFbOrGoogle',
  setIsLogout: 'isLogout',
  setIsDuplicateLogin: 'isDuplicateLogin',
  setIsDeletingAccount: 'isDeletingAccount',
  setIsDeletionOpen: 'isDeletionOpen',
  setIsUserEnablePush: 'isEnablePush',
  setIsShowTopUp: 'isShowTopUp',
  setIsAlreadyShowTutorPoster: 'isAlreadyShowTutorPoster',
  setIsAlreadyEnterCouponList: 'isAlreadyEnterCouponPage',
  setFavouriteTutor: 'favouriteTutor',
  setAnonymousID: 'anonymous_id',
  setBanned: 'isBanned',
  setReleaseTime: 'releaseTime',
  setBannedCount: 'bannedCount',
  setAccountCreateDate: 'accountCreateDate',
  setFreshchatRoomID: 'freshchatRoomID',
  setIsManualAccount: 'isManualAccount',
  setRegisterWelcomeMessage: 'registerWelcomeMessage',
  setLoginSuccessMessage: 'loginSuccessMessage',
  setLoginSuccessPopup: 'loginSuccessPopup',
  setInitPopupConfig: 'initPopupConfig',
  setInitBannerConfig: 'initBannerConfig',
  setLiveCousreQuestion: 'liveCourseQuestion',
  setRegisterQuestion: 'registerQuestion',
  setHighlightMessage: 'highlightMessage',
  setFreshChatPopupStatus: 'freshChatPopupStatus',
  saveURLParam: 'URLParam',
  setLanguage: 'language',
  setEnableLiveCourseDisplay: 'isEnableLiveCourse',
} as const satisfies Record<string, Field>;

const getters = Object.fromEntries(
  Object.entries(GETTERS).map(([name, field]) => [name, () => state[field]]),
) as { [Name in keyof typeof GETTERS]: () => State[(typeof GETTERS)[Name]] };

const setters = Object.fromEntries(
  Object.entries(SETTERS).map(([name, field]) => [
    name,
    (value: never) => {
      state[field] = value;
    },
  ]),
) as { [Name in keyof typeof SETTERS]: (value: State[(typeof SETTERS)[Name]]) => void };

const role = () => (state.userType === 'STUDENT' ? 'student' : 'tutor');

/** The part of a configuration for the current role, before or after login. Undefined while no role is chosen. */
const roleState = <Config>(config: RoleStates<Config>): Partial<Config> | undefined =>
  state.userType ? (config?.[role()]?.[state.isLogin ? 'after' : 'before'] ?? {}) : undefined;

const highlightList = () => {
  const list = state.userType ? state.highlightMessage?.[role()] : undefined;
  return Array.isArray(list) ? list : undefined;
};

/** Who uses the app, and what the platform said at the start and at the last login. Nothing of it is stored. */
export const AppStatusManager = {
  ...getters,
  ...setters,

  setId(id: number | null) {
    state.id = id;
    idListeners.notify(id);
  },
  forgetOwnState() {
    Object.assign(state, ownState);
  },
  /** Calls the listener whenever another user is logged in, or nobody any more. */
  followId: idListeners.subscribe,

  isShowTopUp: () => state.isShowTopUp,
  isAlreadyShowStudentPoster: () => state.isAlreadyShowStudentPoster,
  setIsAlreadyShowStudentPoster(value: unknown) {
    state.isAlreadyShowStudentPoster = Boolean(value);
  },

  getAppsVersion: () => BUILD_NUMBER,
  setImage(images?: Partial<Record<string, unknown>> | null) {
    const list = (value: unknown) => (Array.isArray(value) ? (value as string[]) : []);
    state.image = { login: list(images?.login), student: list(images?.student), tutor: list(images?.tutor) };
  },
  /** False as soon as a ban that isn't for ever has run out, even if the app has been open all the time. */
  getBanned: () =>
    state.isBanned &&
    (state.bannedCount >= LASTING_BAN || state.releaseTime < 0 || state.releaseTime > serverTime()),
  getStudentLevel: () => state.studentLevel?.[0] ?? '',
  setStudentLevel(value: string | string[]) {
    state.studentLevel = Array.isArray(value) ? value : [value];
  },
  setExpandedTutorList(list: number[]) {
    state.expandedTutorList = list;
    return list;
  },
  removeURLParam() {
    state.URLParam = null;
  },

  getColor: () => (state.userType === 'STUDENT' ? Colors.blue : Colors.green),
  getDarkColor: () => Colors.Logo,

  getRegisterWelcomeMessage: () => state.registerWelcomeMessage?.[role()] ?? '',
  getRegisterQuestion: (): BackendQuestion => state.registerQuestion?.[role()] ?? {},
  getInitPopupConfig: () => roleState(state.initPopupConfig),
  getInitBannerConfig: () => roleState(state.initBannerConfig),
  getHighlightMessage: (key: string) => highlightList()?.find((message) => message.id === key),
  removeHighlightMessage(key: string) {
    const list = highlightList();
    if (!list) return;
    state.highlightMessage = { ...state.highlightMessage, [role()]: list.filter(({ id }) => id !== key) };
  },

  getIsManualAccount: () => serverTime() < MANUAL_ACCOUNTS_END && state.isManualAccount,
  getFixedPriceStartTime: () => FIXED_PRICE_START,
  isNewPriceMode: () => serverTime() > FIXED_PRICE_START,
  getUnreadDeleteMsgStartTime: () => UNREAD_DELETED_MESSAGES_START,
  /**
   * Switched off, even if the platform's start-up data says otherwise. Only the development handle `showLiveCourses`
   * switches it on.
   */
  isEnableLiveCourseDisplay: () => showsLiveCourses,
  showLiveCourses() {
    showsLiveCourses = true;
  },
  isEnableShortTermTutorial: () => true,
  isEnableLanguageSetting: () => false,
  /** True at every fourth call. */
  isPopupAds: () => ++adsAsked % ADS_EVERY === 0,
};
