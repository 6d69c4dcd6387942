/*
 * Holds the table from which the sweeps learn how to open each page and what to expect there.
 * `openingsFor` walks through it in order, keeps the rows whose `who` has the visitor, works out
 * the parameters from the samples, and passes the remaining fields on as exceptions, some of which
 * `leave` reads to find the way out. The types above the table bind each row to its route, so a
 * wrong tab or missing parameters fail to compile. The short constants and helpers before it keep
 * equal values equal across rows.
 */
import type { RootRoute } from '@/managers/rootRoutes';
import type { PageRoute, RouteParams } from '@/managers/routeParams';
import type { PageOf, Tab } from '@/managers/tabRoutes';
import type { Samples } from './samples';

/**
 * `as const` keeps the literal names, from which `Visitor` is derived. The list also serves as
 * `who` for pages open to everyone, such as `AboutUs`. `openingsFor` looks visitors up in
 * `visitors`, so a name added here needs an entry there too.
 */
export const VISITORS = ['student', 'tutor', 'guestStudent', 'guestTutor'] as const;
export type Visitor = (typeof VISITORS)[number];

/** What is different on a page from all others, with the reason. */
export interface Exceptions {
  /** The user can't go back; this button leads to the next page. */
  onlyForward?: { button: string; because: string };
  /** The button by which the user leaves a page that has no arrow and no cross. */
  leftBy?: { button: string; because: string };
  /** The user leaves the page by the tab bar, though it isn't the first one of its tab. */
  leftByTab?: { because: string };
  /** The page shows an error when it opens, even if all loads succeed. */
  greetsWithError?: { because: string };
  /** The page need not tell the user if this load is refused. */
  doesWithout?: { load: string; because: string };
}

/**
 * The tabs that contain a route, as a union. Each tab maps to its own name if the route is among
 * its pages and to never otherwise, and never drops out when the map is indexed by `Tab`.
 * `FeedBackPage`, for example, has rows in both account tabs, so both names are in its union. For
 * a route in no tab nothing remains, and its row can't name one.
 */
type TabWith<Name> = { [Holder in Tab]: Name extends PageOf<Holder> ? Holder : never }[Tab];

/**
 * Plain values suit rows that need only fixed IDs of the seeds. A function suits those that need a
 * whole record or another value from the samples; `openingsFor` calls it each time it builds the
 * openings of a visitor.
 */
type Params<Name extends PageRoute> = RouteParams[Name] | ((samples: Samples) => RouteParams[Name]);

/**
 * Two conditions decide what a row must give. A route outside the root stack has to name its tab,
 * while a root route may leave it out: `CaseInfo` does, so it opens directly on the root, and
 * `openingsFor` puts down the visitor's home, `CaseList`, as its tab. `params` may be left out
 * only if the route's own type allows undefined. With the default `Name`, the type stands for a
 * row of any route, which is how `openingsFor` reads the table.
 */
export type Row<Name extends PageRoute = PageRoute> = Exceptions & {
  /**
   * Each visitor named here gets an opening of its own from the same row, with the same
   * parameters. If the parameters or the tab differ by visitor, the route needs several rows, as
   * `FeedBackPage` has.
   */
  who: readonly Visitor[];
  /** The name of the row, if the route has several. */
  as?: string;
  /** The page shows the new case that the student is writing. */
  needsDraft?: true;
} & (Name extends RootRoute ? { tab?: TabWith<Name> } : { tab: TabWith<Name> }) &
  (undefined extends RouteParams[Name] ? { params?: Params<Name> } : { params: Params<Name> });

/**
 * `as const` is needed here: as plain arrays these would be lists of strings, which don't fit
 * `readonly Visitor[]`. The lists with ANY add the guest of the same role.
 */
const STUDENT = ['student'] as const;
const TUTOR = ['tutor'] as const;
const ANY_STUDENT = ['student', 'guestStudent'] as const;
const ANY_TUTOR = ['tutor', 'guestTutor'] as const;
/**
 * These two divide the visitors by login instead of by role.
 */
const USERS = ['student', 'tutor'] as const;
const GUESTS = ['guestStudent', 'guestTutor'] as const;

/**
 * Names of tabs, most of which are also routes with a row of their own. The two need not agree:
 * `StudentLiveTutorialListPage` sits in the tab `StudentLiveHome`. So `openingsFor` doesn't
 * compare names to find out whether a page is the first of its tab, but asks `startOf`.
 */
const HOME = 'StudentSubjectHome';
const MY_CASES = 'ChatRoomHistory';
const STUDENT_ACCOUNT = 'StudentAccountSummary';
const CASES = 'CaseList';
const LESSONS = 'AppHistory';
const CHATS = 'ChatHistory';
const TUTOR_ACCOUNT = 'AccountSummary';

/**
 * Meant for `onlyForward`. There `leave` taps nothing: it only checks that this button can be
 * seen, and takes that as success. The default is the label that most steps share; the two welcome
 * pages pass their own.
 */
const signUpStep = (button = '下一步') => ({
  button,
  because: 'A sign-up must be finished before anything else.',
});

/**
 * Meant for `leftBy`. Here `leave` does tap the button, in place of looking for 返回 or 關閉, and the
 * page must then no longer be in front. The label has to match the name of the button on the page.
 */
const ending = (button: string) => ({
  button,
  because: 'The steps before it are done, and not to be done again.',
});

/**
 * The sign-up pages after the first get this number as if it had just been typed, so each can be
 * opened without the steps before it.
 */
const signUp = { phoneNo: '61234567' };
/**
 * `RegistrationEmailPage` gets this together with `signUp`, `FGRegisterPage` gets it with a flag.
 * `as const` keeps the literal types, so that `type` isn't widened to any string.
 */
const socialSignUp = {
  isFromFG: true,
  info: { email: 'new@tevrin.example', uuid: null, platform: { type: 'Google', id: 'new' } },
} as const;
/**
 * The key names matter, because rows use this object in three ways: whole as `selfIntro`, spread
 * into the parameters of `TutorEditProfileIntroPage`, and only its text in `UpdateTextView`.
 */
const intro = { intro: '我有五年補習經驗，擅長由淺入深。', experience: '曾任教中四至中六數學。' };
/**
 * A payment for one case, here 375 for case 3006 with tutor 2001. The bank transfer and FPS pages
 * are opened with this by the student and with the receipt below by the tutor.
 */
const lessonReceipt = { price: 375, caseDetail: { ID: 3006, TID: 2001 } };
/**
 * A top-up belongs to no case, so there is no `caseDetail`.
 */
const topUpReceipt = { price: 500, adminFee: 0 };
/**
 * The tutor and the student stay the same, and the case alone decides the state in which the room
 * opens: 3001 is still talking, 3007 settled, 3010 cancelled. The row's `as` must describe the
 * state that the seed of that case has.
 */
const studentRoom = (caseId: number) => ({ caseId, TID: 2001, studentId: 1001, nickName: 'Miss Wong' });
/**
 * The other side of the same rooms. The pages of the tutor take `tutorId` where those of the
 * student take `TID`, so the two helpers can't be exchanged. Several cases, such as 3001, 3006 and
 * 3010, are opened from both sides.
 */
const tutorRoom = (caseId: number) => ({ caseId, tutorId: 2001, studentId: 1001, studentName: '陳小明' });

/**
 * All pages of the app: who can open them, the tab that contains them (unless they are on the root stack), and the
 * parameters that they get, for student 1001 or tutor 2001 of the seeds. A route without a row doesn't compile.
 */
export const pages: { [Name in PageRoute]: Row<Name> | [Row<Name>, ...Row<Name>[]] } = {
  // auth
  StartPage: {
    who: GUESTS,
    leftBy: { button: '我是學生或家長', because: 'It is the first page.' },
  },
  StudentBeforeLoginPage: { who: ['guestStudent'] },
  TutorBeforeLoginPage: { who: ['guestTutor'] },
  StudentLoginPage: { who: GUESTS },
  TutorLoginPage: { who: ['guestTutor'] },
  RegisterPage: { who: GUESTS },
  LoginOrRegisterPage: { who: GUESTS },
  FGRegisterPage: { who: GUESTS, params: { ...socialSignUp, FGCreateAccount: true } },
  SMSOTPPage: { who: GUESTS, params: signUp },
  RegistrationEmailPage: { who: GUESTS, params: { ...signUp, ...socialSignUp } },
  RegistrationDetailPage: { who: GUESTS, params: signUp },
  ForgetPasswordPage: { who: GUESTS },

  // onboarding
  StudentWelcomePage: { who: STUDENT, onlyForward: signUpStep('填寫資料') },
  StudentSexPage: { who: STUDENT, onlyForward: signUpStep() },
  StudentYearPage: { who: STUDENT, onlyForward: signUpStep() },
  StudentLocationPage: { who: STUDENT, onlyForward: signUpStep() },
  StudentPreferedSubjectsPage: { who: STUDENT, onlyForward: signUpStep() },
  StudentLastPage: {
    who: STUDENT,
    leftBy: ending('略過'),
  },
  StudentFinishPage: { who: STUDENT, leftBy: ending('略過') },
  TutorWellcomePage: { who: TUTOR, onlyForward: signUpStep('填寫資料') },
  TutorSexPage: { who: TUTOR, onlyForward: signUpStep() },
  TutorEducationalPage: { who: TUTOR, onlyForward: signUpStep() },
  TutorExamPage: { who: TUTOR, onlyForward: signUpStep() },
  TutorTeachingPage: { who: TUTOR, leftBy: ending('略過') },

  // createcase
  CreateCase: { who: STUDENT },
  CreateCaseV2: { who: STUDENT },
  ConfirmCase: { who: STUDENT, needsDraft: true },
  ConfirmCaseOld: { who: STUDENT, needsDraft: true, params: { specialCase: 'online' } },
  ConfirmCaseV2: { who: STUDENT, needsDraft: true, params: { source: '' } },
  ConfirmCaseEdit: {
    who: STUDENT,
    // The draft travels in the parameters here. The row doesn't set `needsDraft`, so the `draft`
    // of its opening stays undefined, unlike for the `ConfirmCase` rows above.
    params: ({ draft }) => ({ type: 'level', data: draft, from: 'ConfirmCase' }),
  },
  CreateCaseSuccess: {
    who: STUDENT,
    leftBy: ending('查看請求'),
    // The page gets the whole record rather than an ID to look it up by, so the row takes it from
    // the samples.
    params: ({ postedCase }) => ({ data: postedCase }),
  },
  PreviousRequestList: { who: STUDENT, params: ({ caseList }) => ({ data: caseList }) },

  // caselist
  CaseList: { who: ANY_TUTOR, tab: CASES },
  CaseInfo: { who: ANY_TUTOR, params: { ID: 3101 } },
  BindCardAdvantage: { who: ANY_TUTOR, tab: CASES },
  GuaranteeRefundDeposit: { who: ANY_TUTOR, tab: CASES },
  GuaranteeSafePayment: { who: ANY_TUTOR, tab: CASES },

  // apply
  AppHistory: { who: ANY_TUTOR, tab: LESSONS },
  TutorApplicationDetailPage: [
    { who: TUTOR, tab: LESSONS, as: 'applied', params: { ID: 3003, Type: 1 } },
    { who: TUTOR, as: 'invited', params: { ID: 3004, Type: 0, isLocked: true } },
  ],
  TutorApplicateHistoryRecordPage: { who: ANY_TUTOR, tab: LESSONS },
  TutorCourseTermsConditionPage: [
    { who: ANY_TUTOR },
    { who: TUTOR, as: 'with quiz', params: { isShowQuiz: true } },
  ],
  UpdateTextView: { who: TUTOR, params: { title: '自我介紹', value: intro.intro } },
  EditIntro: { who: TUTOR, params: { selfIntro: intro } },
  TutorApplyCaseSuccess: { who: TUTOR, leftBy: ending('確認') },
  TutorApplyCaseSuccessRemind: {
    who: TUTOR,
    leftBy: ending('查看我的申請'),
    params: { missingBalance: 150 },
  },
  TutorApplyRecommendCaseSuccess: {
    who: TUTOR,
    leftBy: ending('返回推薦個案'),
    params: { isSimpleApplyCase: true },
  },
  SimilarCasePage: {
    who: TUTOR,
    tab: CASES,
    params: { location: ['mong_kok'], reply: { selfIntro: intro } },
  },

  // applications
  ChatRoomHistory: { who: ANY_STUDENT, tab: MY_CASES },
  StudentCaseApplications: { who: STUDENT, tab: MY_CASES, params: { caseId: 3003 } },
  StudentCaseApplicationsV2: { who: STUDENT, params: { caseId: 3003 } },
  RecomendTutor: {
    who: STUDENT,
    leftBy: ending('查看我的個案'),
    // The parameter is `similarTutor`, in the singular, though it takes the whole sample
    // `similarTutors`.
    params: ({ postedCase, similarTutors }) => ({ data: postedCase, similarTutor: similarTutors }),
  },
  CurrentRequestInvitation: {
    who: STUDENT,
    // Tutor 2005 is to be invited to one of these cases. `PreviousRequestList` gets the same list.
    params: ({ caseList }) => ({ TID: 2005, tutorName: 'Mr Cheung', data: caseList }),
  },
  AdjustTutorSalary: {
    who: STUDENT,
    // The same tutor as above, but with one case already picked, which goes under `caseDetail`
    // instead of `data`.
    params: ({ postedCase }) => ({ TID: 2005, tutorName: 'Mr Cheung', caseDetail: postedCase }),
  },
  StudentFavouriteTutor: { who: STUDENT },
  StudentChatRoomCancelHistoryPage: { who: ANY_STUDENT },

  // chatlists
  ChatHistory: { who: ANY_TUTOR, tab: CHATS },
  TutorChatRoomHistoryPage: { who: ANY_TUTOR },
  LearningPageNew: { who: STUDENT, tab: MY_CASES, leftByTab: { because: 'The bar stays, as on my cases.' } },
  Chatroom: [
    { who: STUDENT, tab: MY_CASES, as: 'a course', params: studentRoom(3008) },
    { who: STUDENT, tab: HOME, as: 'talking', params: studentRoom(3001) },
    { who: STUDENT, as: 'settled', params: studentRoom(3007) },
    { who: STUDENT, as: 'cancelled', params: studentRoom(3010) },
  ],
  StudentChatRoomPage: { who: STUDENT, params: studentRoom(3006) },
  ChatroomManual: { who: STUDENT, params: studentRoom(3009) },
  HistoryChatroom: [
    { who: TUTOR, tab: CHATS, as: 'a course', params: tutorRoom(3008) },
    { who: TUTOR, tab: CASES, as: 'talking', params: tutorRoom(3001) },
    { who: TUTOR, tab: LESSONS, as: 'locked', params: tutorRoom(3004) },
    { who: TUTOR, as: 'agreed', params: tutorRoom(3006) },
    { who: TUTOR, as: 'cancelled', params: tutorRoom(3010) },
  ],
  HistoryChatroomManual: { who: TUTOR, params: tutorRoom(3009) },

  // studenthome
  StudentSubjectHome: { who: ANY_STUDENT, tab: HOME },
  StudentSpeedDatingHomePage: { who: ANY_STUDENT, tab: HOME },
  StudentPremiumTutorialPoster: { who: ANY_STUDENT, tab: HOME },
  StudentPremiumTutorDateSelectionV2: {
    who: STUDENT,
    tab: HOME,
    params: {
      ...{ TID: 2104, tutorInfo: { AvailableTimeSlot: { 6: [[900, 1700]] } }, lessonType: 'normal' },
      ...{ Subject: ['math'], Level: 'F4', Price: 300, HourPerLesson: 1, NumOfClass: 4 },
    },
  },
  StudentPremiumTutorSuccess: {
    who: STUDENT,
    leftBy: ending('看看我的課堂'),
    tab: HOME,
    // Only the times of the agreed lessons are passed on. The payment page for lessons gets the
    // same sample whole.
    params: ({ agreedLessons }) => ({ LessonDateTime: agreedLessons.LessonDateTime }),
  },

  // tutorsearch
  SearchCase: [
    { who: ANY_STUDENT, params: { passSubjectId: 'math' } },
    { who: ANY_STUDENT, as: 'no subject' },
    { who: ANY_STUDENT, as: 'certified', params: { tutorType: 1, title: '認證導師' } },
  ],
  TutorInfo: [
    { who: TUTOR, as: 'preview', params: { ID: 2001, tutorPreview: true } },
    { who: ANY_STUDENT, as: 'found', params: { ID: 2001, shopping: true, showRecommend: true, caseType: 1 } },
    { who: STUDENT, as: 'applicant', params: { ID: 2006, CID: 3003, caseType: 5, caseSelection: true } },
  ],
  TutorInfoRecommend: {
    who: ANY_STUDENT,
    params: { ID: 2104, from: 'TutorRecommend', shopping: true, showRecommend: false },
  },
  TutorInfoExample: { who: TUTOR, params: { exampleMode: true, tutorPreview: true } },
  TutorMusicInfo: { who: STUDENT, params: { ID: 2001, musicMode: true } },
  TutorLanguageInfo: { who: STUDENT, params: { ID: 2001, languageMode: true } },

  // tutorprofile
  StudentCommentPage: { who: ['student', 'guestStudent', 'tutor'], params: { ID: 2001 } },
  TutorEditProfilePage: [
    { who: TUTOR, as: 'step by step' },
    ...[0, 1, 2, 3].map((type) => ({
      who: TUTOR,
      as: `tab ${type}`,
      params: { from: 'AccountSummary', type, completedProfile: true },
    })),
  ],
  TutorEditProfileIntroPage: { who: TUTOR, params: { type: 1, yot: 5, ...intro } },
  TutorProfileCompleteEditPage: { who: TUTOR, leftBy: ending('立即尋找個案') },
  TutorProfileTimeTableEditPage: {
    who: TUTOR,
    tab: CASES,
    params: { type: 'personal', showReminder: true },
  },
  TutorDetailPage: [
    { who: TUTOR, tab: TUTOR_ACCOUNT, params: { type: 'changePassword' } },
    { who: TUTOR, tab: TUTOR_ACCOUNT, as: 'withdrawal', params: { type: 'withdrawal' } },
  ],
  TutorAudioVideoSamplePage: { who: TUTOR, tab: TUTOR_ACCOUNT },

  // tutoraccount
  AccountSummary: { who: ANY_TUTOR, tab: TUTOR_ACCOUNT },
  AccountSettingPage: { who: TUTOR, tab: TUTOR_ACCOUNT },
  DiscountPage: { who: TUTOR, tab: 'DiscountPage' },
  TutorPriceSettingPage: { who: TUTOR, tab: TUTOR_ACCOUNT },
  LanguageSelectPage: [
    { who: STUDENT, tab: STUDENT_ACCOUNT },
    { who: TUTOR, tab: TUTOR_ACCOUNT },
  ],
  FeedBackPage: [
    { who: ANY_STUDENT, tab: STUDENT_ACCOUNT },
    { who: ANY_TUTOR, tab: TUTOR_ACCOUNT },
  ],
  TutorAccountNewPriceModal: { who: ANY_TUTOR, tab: TUTOR_ACCOUNT },
  TutorAccountFixPriceDetailModal: { who: ANY_TUTOR, tab: TUTOR_ACCOUNT },
  TutorPremiumIntroPage: { who: TUTOR, tab: CASES },
  TutorPremiumRegisterPage: { who: TUTOR, tab: CASES },
  TutorPremiumAvailableTimePage: { who: TUTOR, tab: CASES },
  TutorPremiumSuccessPage: {
    who: TUTOR,
    leftBy: ending('瀏覽其他個案'),
    tab: CASES,
    params: { isShowEdit: false },
  },

  // tutorwallet
  AccountTransactionList: [
    { who: STUDENT, tab: STUDENT_ACCOUNT },
    { who: STUDENT, as: 'of a case', params: { TID: 2001, CID: 3008 } },
    { who: TUTOR, tab: TUTOR_ACCOUNT },
  ],
  AccountWithdrawal: { who: TUTOR, tab: TUTOR_ACCOUNT },
  TutorAccountDeposit: { who: TUTOR, tab: TUTOR_ACCOUNT },
  TutorCreditCardPage: { who: TUTOR, tab: TUTOR_ACCOUNT, params: { price: 500 } },
  TutorBankAccountStatus: { who: TUTOR, tab: TUTOR_ACCOUNT },
  TutorBankAccountSalaryRecord: { who: TUTOR },
  TutorWalletBindCreditCard: { who: TUTOR },
  TutorWalletBindCardDepositPage: { who: TUTOR },

  // studentwallet
  StudentAccountDepositPage: [
    {
      who: STUDENT,
      tab: MY_CASES,
      as: 'lessons',
      // `caseDetail` comes in two shapes, and each has its row: the agreed lessons from the
      // samples, and a course written out below with a `Code` and a `Price` of 20. `as` tells the
      // two apart, as in `StudentAccountDepositPage (lessons)`.
      params: ({ agreedLessons }) => ({ caseDetail: agreedLessons }),
    },
    {
      who: STUDENT,
      as: 'course',
      params: { caseDetail: { Code: 'TALK01', Price: 20, CaseType: 6, isEnableReferral: true } },
    },
  ],
  AccountDepositBankTransfer: [
    { who: STUDENT, params: lessonReceipt },
    { who: TUTOR, params: topUpReceipt },
  ],
  AccountDepositFPS: [
    { who: STUDENT, params: lessonReceipt },
    { who: TUTOR, params: topUpReceipt },
  ],
  AccountDepositWechatPay: { who: STUDENT, params: lessonReceipt },
  AccountDepositPayMe: { who: STUDENT, params: lessonReceipt },
  AccountDepositAliPay: { who: STUDENT, params: lessonReceipt },
  AccountDepositOctopus: { who: STUDENT, params: lessonReceipt },
  StudentCouponPage: { who: USERS },
  StudentCouponScan: { who: STUDENT },
  TutorCouponScan: { who: TUTOR },
  StudentDiscountTopUpPage: {
    who: STUDENT,
    tab: MY_CASES,
    // The coupons come from the samples, while the scholarship is a fixed amount that no seed has
    // to match.
    params: ({ coupons }) => ({ couponDetailArr: coupons, scholarship: 30 }),
  },
  StudentWithdrawPage: { who: STUDENT, tab: STUDENT_ACCOUNT },

  // studentaccount
  StudentAccountSummary: { who: ANY_STUDENT, tab: STUDENT_ACCOUNT },
  StudentAccountSetting: { who: STUDENT, tab: STUDENT_ACCOUNT },
  StudentSettingPage: { who: ANY_STUDENT },
  SettingMain: { who: STUDENT, tab: STUDENT_ACCOUNT },
  StudentSettingDetail: [
    { who: STUDENT, tab: STUDENT_ACCOUNT, as: 'personal', params: { type: 'personal' } },
    { who: STUDENT, tab: STUDENT_ACCOUNT, as: 'position', params: { type: 'position' } },
    { who: STUDENT, tab: STUDENT_ACCOUNT, as: 'password', params: { type: 'changePassword' } },
  ],
  StudentResourceHome: { who: ANY_STUDENT, tab: 'StudentResourceHome' },
  StudentSharePostsDetail: { who: ANY_STUDENT, params: { PID: 9001 } },
  StudentSharePostsImageSelectPage: { who: STUDENT, tab: HOME, params: { numColumns: 3, max: 10 } },
  StudentSharePostsAddPage: {
    who: STUDENT,
    tab: HOME,
    // The page expects a list, as several pictures can be chosen, so the single photo is wrapped
    // in one.
    params: ({ photo }) => ({ selectedImages: [photo] }),
  },

  // livecourse
  StudentLiveTutorialListPage: { who: ANY_STUDENT, tab: 'StudentLiveHome' },
  StudentLiveTutorialDetailPage: { who: ANY_STUDENT, params: { CourseCode: 'ENG01' } },
  StudentLiveTutorialDetailPageV2: { who: ANY_STUDENT, params: { CourseCode: 'MATH01' } },
  StudentRelatedLiveTutorialDetailPage: {
    who: ANY_STUDENT,
    doesWithout: { load: 'case/getLiveCourseTutorDetail', because: 'It brings only the card of the tutor.' },
    params: { CourseCode: 'FREE01', noRecommend: true },
  },
  StudentLiveTrialDetailPage: {
    who: ANY_STUDENT,
    doesWithout: {
      load: 'case/getTutorCourseDetail',
      because: 'It brings only the other courses of the tutor.',
    },
    params: { CourseCode: 'TRIAL01' },
  },
  StudentLiveTutorDetailPage: { who: ANY_STUDENT, params: { TID: 2001 } },
  StudentLiveTutorialCartPage: { who: ANY_STUDENT },
  StudentTutorialRegisterPage: {
    who: STUDENT,
    // The code is read from the same sample as the course, so the two can't disagree when the
    // sample changes.
    params: ({ courseOnOffer }) => ({ courseInfo: courseOnOffer, CourseCode: courseOnOffer.Code }),
  },
  StudentTutorialSuccessPage: {
    who: STUDENT,
    leftBy: ending('確認'),
    // This page follows the payment, so it gets a course that is already paid, where the register
    // page above gets one that is still on offer.
    params: ({ paidCourse }) => ({ courseInfo: paidCourse }),
  },
  StudentLivePaymentStatusPage: {
    who: STUDENT,
    leftBy: ending('確認'),
    // The same paid course as on the success page. `VideoPlayerPage` below draws on it too, and
    // takes the first replay of its classroom; the optional chain gives undefined if there is
    // none.
    params: ({ paidCourse }) => ({ courseInfo: paidCourse }),
  },
  StudentLiveAppliedDetailPage: { who: STUDENT, params: { CourseCode: 'PHY01' } },
  StudentLiveClassroomPage: { who: STUDENT, tab: HOME, params: { CourseCode: 'PHY01' } },
  StudentLiveMaterialPage: [
    { who: STUDENT, params: { CourseCode: 'PHY01' } },
    {
      who: ANY_STUDENT,
      as: 'of a trial',
      // The row above passes only a code. This one hands over the material as well, taken from the
      // same trial as its code, and is open to guests too.
      params: ({ trial }) => ({ CourseCode: trial.Code, Material: trial.Material }),
    },
  ],
  VideoPlayerPage: { who: STUDENT, params: ({ paidCourse }) => paidCourse.Classroom?.Replay?.[0] },
  Example: {
    who: STUDENT,
    leftBy: { button: 'Go Back', because: 'A page for trying out outside services, without a header.' },
  },

  // rewards
  StudentDiscountPage: { who: STUDENT },
  StudentDailyCheckinPage: { who: ANY_STUDENT },
  StudentPromotePage: { who: ANY_STUDENT, greetsWithError: { because: 'Its campaign ended in 2021.' } },
  TutorDiscountPage: { who: TUTOR },
  TutorDailyCheckinPage: { who: TUTOR, tab: CASES },

  // help
  FAQMain: [
    { who: STUDENT, tab: MY_CASES, params: { name: 'FAQMain' } },
    { who: TUTOR, tab: CHATS, params: { name: 'FAQMain', caseType: 5 } },
  ],
  AboutUs: { who: VISITORS },
  BeforeLoginCSSupportPage: { who: GUESTS },
  StudentCSSupportPage: { who: ANY_STUDENT, tab: STUDENT_ACCOUNT },
  TutorCSSupportPage: { who: ANY_TUTOR, tab: TUTOR_ACCOUNT },
  StudentQA: { who: ANY_STUDENT },
  TutorQA: { who: ANY_TUTOR },
  CustomWebPage: {
    who: VISITORS,
    // The host is part of the samples, so the address can only be put together when the openings
    // are made, and the row needs a function although it uses no record.
    params: ({ host }) => ({ url: `${host}/bots/questions` }),
  },
  StudentMatchFlowInstruction: { who: ANY_STUDENT },
  TutorFeeInstruction: { who: ANY_TUTOR },
  TutorCasePriceTable: { who: ANY_TUTOR, params: { priceMode: 'local' } },
  TutorPlatformInstruction: { who: ANY_TUTOR },
  TutorMatchFlowInstruction: { who: ANY_TUTOR },
  TutorTeachingInstruction: { who: ANY_TUTOR },
  TutorShortTermCaseNoticePage: { who: TUTOR, tab: CHATS },
};
