/*
 * Holds the table of expected outcomes for links and notifications: which message leads to which
 * page, what that page shows, and where its arrow and Android's back button lead. The entries are
 * plain data that is ready once the module is imported; nothing here drives a phone. Two lists,
 * one for each role, leave the role out, and the exported table adds it. A text as message stands
 * for a link, an object built by `notification` for a notification. An optional field is present
 * just where an entry has something special to state.
 */
import { t } from '@/i18n/Translations';
import type { UserType } from '@/session/types';
import { HOME, type Message, notification } from './steps';

/** What a link or notification opens, for the role that it is meant for. */
export interface Target {
  /**
   * Has to be handed to `startedBy` along with a tutor's notification, because the default there
   * is STUDENT and the notification would then carry ID 1001 instead of 2001. For a link,
   * `startedBy` ignores it.
   */
  role: UserType;
  /**
   * The type of the value decides how it travels: `startedBy` and `follow` wrap a text with
   * `linkWith`, and pass an object on as the data of the notification.
   */
  message: Message;
  /**
   * The name of the page that ends up in front, which may differ from the page named in the
   * message: TutorReferral opens DiscountPage, and StudentResourceNotes opens StudentResourceHome.
   */
  route: string;
  /** Texts on the page about the case, tutor or course of the link. */
  shows: string[];
  /** The button that closes a dialog which appears at first. */
  greeting?: string;
  /** The route to which the header's arrow leads. Undefined on the first page of a tab. */
  arrow?: string;
  /** The route to which Android's back button leads, if it is another one. */
  backKey?: string;
  /** The route that opens for a guest if the link starts the app, if it isn't the link's own page. */
  guest?: string;
}

/**
 * The ids may be numbers here, as `notification` turns them into texts: `tutorRoom(3002, 1002)`
 * ends up as the param {"caseId":"3002","studentId":"1002","tutorId":"2001"}. The tutor is fixed
 * to the one in `USER.TUTOR`.
 */
const tutorRoom = (caseId: number, studentId: number) => ({ caseId, studentId, tutorId: 2001 });

/**
 * Leaving `guest` out states that a guest sees the link's own page, as with caseProfile;
 * applicationDetail asks for a login first. A `greeting` has to be closed before the page can be
 * used. The code '007' is passed as a text beside the JSON param, so its zeros survive and the
 * page has to show them.
 */
const forTutors: Omit<Target, 'role'>[] = [
  {
    message: 'type=caseProfile&id=3101',
    route: 'CaseInfo',
    shows: ['個案資料-3101', '$260'],
    arrow: HOME.TUTOR,
  },
  {
    message: 'type=applicationDetail&cid=3003',
    route: 'TutorApplicationDetailPage',
    shows: ['旺角彌敦道700號', t('Tab2_Tutor.TutorApplicationDetailPage.choose')],
    arrow: 'AppHistory',
    guest: 'TutorLoginPage',
  },
  {
    message: 'type=chatroomtutor&cid=3001&sid=1001&tid=2001',
    route: 'HistoryChatroom',
    shows: ['陳小明 [CID-3001]', '請問星期六可以嗎？'],
    arrow: 'ChatHistory',
    guest: 'TutorLoginPage',
  },
  { message: 'type=logintutor', route: HOME.TUTOR, shows: ['Miss Wong'], guest: 'TutorLoginPage' },
  {
    message: notification('TutorApplicationDetailPage', { ID: 3004, Type: 0 }),
    route: 'TutorApplicationDetailPage',
    shows: ['延伸部分單元二', '接受並聯絡學生'],
    arrow: 'AppHistory',
  },
  {
    message: notification('HistoryChatroom', tutorRoom(3002, 1002)),
    route: 'HistoryChatroom',
    shows: ['李太 [CID-3002]', '想為小朋友準備呈分試。'],
    arrow: 'ChatHistory',
  },
  {
    message: notification('HistoryChatroomManual', tutorRoom(3009, 1001)),
    route: 'HistoryChatroomManual',
    shows: ['陳小明 [CID-3009]', '學生已付款'],
    greeting: '暫不接受',
    arrow: 'ChatHistory',
    backKey: HOME.TUTOR,
  },
  {
    message: notification('CaseInfo', { caseId: 3102 }),
    route: 'CaseInfo',
    shows: ['個案資料-3102', '$180'],
    arrow: HOME.TUTOR,
  },
  { message: notification('TutorReferral'), route: 'DiscountPage', shows: ['TEV2001'] },
  {
    message: notification('TutorJetso', {}, '1'),
    route: 'TutorDiscountPage',
    shows: ['靜讀空間自修室'],
    arrow: HOME.TUTOR,
  },
  {
    message: notification('TutorCouponInput', {}, '007'),
    route: 'StudentCouponPage',
    shows: ['007'],
    arrow: HOME.TUTOR,
  },
];

/**
 * A page can be left in different ways depending on how it was reached: the arrow of Chatroom
 * leads home after the link, but to ChatRoomHistory after the notification, where Android's back
 * button leads home. Entries with empty `shows` have just the route to compare. Texts such as
 * `radio "物理" [checked]` are written as an aria snapshot prints them, because `sees` searches such
 * a snapshot.
 */
const forStudents: Omit<Target, 'role'>[] = [
  {
    message: 'type=tutorProfile&id=2001',
    route: 'TutorInfo',
    shows: ['導師 2001', 'Miss Wong', '香港大學'],
    arrow: HOME.STUDENT,
  },
  {
    message: 'type=tutorProfile&id=2005&profileType=music',
    route: 'TutorInfo',
    shows: ['導師 2005', t('TutorInfo.musicFile')],
    arrow: HOME.STUDENT,
  },
  {
    message: 'type=courseDetail&code=MATH01',
    route: 'StudentLiveTutorialDetailPageV2',
    shows: ['二次方程與函數精讀班'],
    arrow: HOME.STUDENT,
  },
  {
    message: 'type=courseTutor&tid=2111',
    route: 'StudentLiveTutorDetailPage',
    shows: ['Mr Tang'],
    arrow: HOME.STUDENT,
  },
  {
    message: 'type=appliedcourse&code=FREE01',
    route: 'StudentLiveAppliedDetailPage',
    shows: ['三角比速成'],
    arrow: HOME.STUDENT,
    guest: 'StudentLoginPage',
  },
  {
    message: 'type=chatroom&cid=3001&tid=2001',
    route: 'Chatroom',
    shows: ['Miss Wong', '主要是二次方程和函數。'],
    arrow: HOME.STUDENT,
    guest: 'StudentLoginPage',
  },
  {
    message: 'type=caseApplication&cid=3003',
    route: 'StudentCaseApplicationsV2',
    shows: ['補習請求(3003)', 'Miss Lam'],
    greeting: '確定',
    arrow: 'ChatRoomHistory',
    guest: 'StudentLoginPage',
  },
  { message: 'type=schatlist', route: 'ChatRoomHistory', shows: ['[3003]'], guest: 'StartPage' },
  {
    message: 'type=premiumTutor',
    route: 'StudentPremiumTutorialPoster',
    shows: ['專享試堂服務'],
    arrow: HOME.STUDENT,
  },
  {
    message: 'type=resources&tabIndex=1&subject=physics',
    route: 'StudentResourceHome',
    shows: ['radio "物理" [checked]'],
  },
  {
    message: 'type=postsDetail&id=9001',
    route: 'StudentSharePostsDetail',
    shows: ['二次方程溫習重點', '好清晰，多謝分享！'],
    arrow: HOME.STUDENT,
  },
  { message: 'type=loginstudent', route: HOME.STUDENT, shows: [], guest: 'StudentLoginPage' },
  { message: 'type=notes', route: HOME.STUDENT, shows: [] },
  { message: 'type=referral', route: HOME.STUDENT, shows: [] },
  {
    message: notification('StudentCaseApplications', { caseId: 3003 }),
    route: 'StudentCaseApplications',
    shows: ['補習請求(3003)', 'Miss Lam'],
    greeting: '確定',
    arrow: 'ChatRoomHistory',
  },
  {
    message: notification('Chatroom', { caseId: 3001, TID: 2001 }),
    route: 'Chatroom',
    shows: ['Miss Wong', '主要是二次方程和函數。'],
    arrow: 'ChatRoomHistory',
    backKey: HOME.STUDENT,
  },
  {
    message: notification('ChatroomManual', { caseId: 3009, TID: 2001 }),
    route: 'ChatroomManual',
    shows: ['Miss Wong', '已收到學費'],
    arrow: 'ChatRoomHistory',
    backKey: HOME.STUDENT,
  },
  {
    message: notification('StudentReferral', {}, '1'),
    route: 'StudentDiscountPage',
    shows: ['推薦好友'],
    arrow: HOME.STUDENT,
  },
  {
    message: notification('StudentCouponInput', {}, '20OFF'),
    route: 'StudentCouponPage',
    shows: ['20OFF'],
    arrow: HOME.STUDENT,
  },
  {
    message: notification('StudentResourceNotes', { subject: 'math' }),
    route: 'StudentResourceHome',
    shows: ['radio "數學" [checked]'],
  },
  {
    message: notification('StudentResourceVideo'),
    route: 'StudentResourceHome',
    shows: ['radio "英文" [checked]'],
  },
  {
    message: notification('StudentLiveTutorialDetailPage', {}, 'ENG01'),
    route: 'StudentLiveTutorialDetailPage',
    shows: ['四堂掌握議論文'],
    arrow: HOME.STUDENT,
  },
  { message: notification('StudentPremium'), route: HOME.STUDENT, shows: [] },
  { message: notification('StudentSpeedDatingHomePage'), route: HOME.STUDENT, shows: [] },
];

/**
 * Copies each entry, so the two lists stay without a role. `as const` keeps the role a literal
 * type instead of a general string. Tutors come first, and each list keeps its order.
 */
export const TARGETS: Target[] = [
  ...forTutors.map((target) => ({ ...target, role: 'TUTOR' as const })),
  ...forStudents.map((target) => ({ ...target, role: 'STUDENT' as const })),
];
