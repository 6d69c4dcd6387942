/** Pages of the tabs that tutors see both as guests and logged in. */
const tutorStacks = {
  CaseList: [
    'CaseList',
    'BindCardAdvantage',
    'GuaranteeRefundDeposit',
    'GuaranteeSafePayment',
    'TutorProfileTimeTableEditPage',
    'TutorPriceSettingPage',
    'TutorAccountDeposit',
    'HistoryChatroom',
    'FAQMain',
  ],
  AppHistory: [
    'AppHistory',
    'BindCardAdvantage',
    'GuaranteeRefundDeposit',
    'GuaranteeSafePayment',
    'TutorAccountDeposit',
    'HistoryChatroom',
    'FAQMain',
    'TutorCourseTermsConditionPage',
    'TutorApplicateHistoryRecordPage',
    'TutorApplicationDetailPage',
  ],
  ChatHistory: [
    'ChatHistory',
    'GuaranteeRefundDeposit',
    'GuaranteeSafePayment',
    'HistoryChatroom',
    'FAQMain',
    'TutorCourseTermsConditionPage',
    'TutorBankAccountStatus',
    'TutorCSSupportPage',
    'TutorShortTermCaseNoticePage',
  ],
  AccountSummary: [
    'AccountSummary',
    'BindCardAdvantage',
    'GuaranteeRefundDeposit',
    'GuaranteeSafePayment',
    'TutorProfileTimeTableEditPage',
    'TutorPriceSettingPage',
    'TutorAccountDeposit',
    'TutorCourseTermsConditionPage',
    'TutorApplicationDetailPage',
    'TutorBankAccountStatus',
    'TutorCSSupportPage',
    'TutorCreditCardPage',
    'TutorAccountNewPriceModal',
    'TutorAccountFixPriceDetailModal',
    'TutorDetailPage',
    'LanguageSelectPage',
    'AccountTransactionList',
    'AccountSettingPage',
    'FeedBackPage',
    'StudentCommentPage',
    'TutorAudioVideoSamplePage',
  ],
} as const;

/** The payment pages stand in two tabs, as a student can pay from the home and from the own cases. */
const paymentPages = [
  'StudentAccountDepositPage',
  'StudentDiscountTopUpPage',
  'AccountDepositWechatPay',
  'AccountDepositPayMe',
  'AccountDepositAliPay',
  'AccountDepositFPS',
  'AccountDepositOctopus',
] as const;

/** The routes in the stack of each main tab, its first page first. */
export const tabRoutes = {
  AfterLoginTutorMain: {
    CaseList: [
      ...tutorStacks.CaseList,
      'TutorApplyRecommendCaseSuccess',
      'SimilarCasePage',
      'TutorDailyCheckinPage',
      'TutorPremiumIntroPage',
      'TutorPremiumRegisterPage',
      'TutorPremiumAvailableTimePage',
      'TutorPremiumSuccessPage',
    ],
    AppHistory: tutorStacks.AppHistory,
    DiscountPage: ['DiscountPage'],
    ChatHistory: [...tutorStacks.ChatHistory, 'TutorProfileTimeTableEditPage'],
    AccountSummary: [...tutorStacks.AccountSummary, 'AccountWithdrawal'],
  },
  BeforeLoginTutorMain: {
    CaseList: [...tutorStacks.CaseList, 'TutorCourseTermsConditionPage'],
    AppHistory: tutorStacks.AppHistory,
    ChatHistory: [...tutorStacks.ChatHistory, 'TutorAccountDeposit'],
    AccountSummary: tutorStacks.AccountSummary,
  },
  AfterLoginStudentMain: {
    StudentSubjectHome: [
      'StudentSubjectHome',
      'StudentPremiumTutorialPoster',
      'Chatroom',
      'FAQMain',
      'StudentLiveClassroomPage',
      ...paymentPages,
      'StudentPremiumTutorDateSelectionV2',
      'StudentPremiumTutorSuccess',
      'StudentSpeedDatingHomePage',
      'StudentSharePostsImageSelectPage',
      'StudentSharePostsAddPage',
    ],
    StudentLiveHome: ['StudentLiveTutorialListPage'],
    ChatRoomHistory: [
      'ChatRoomHistory',
      'Chatroom',
      'FAQMain',
      ...paymentPages,
      'StudentPremiumTutorDateSelectionV2',
      'LearningPageNew',
      'StudentCaseApplications',
      'StudentCSSupportPage',
      'AccountTransactionList',
    ],
    StudentResourceHome: ['StudentResourceHome'],
    StudentAccountSummary: [
      'StudentAccountSummary',
      'StudentCSSupportPage',
      'AccountTransactionList',
      'SettingMain',
      'StudentSettingDetail',
      'FeedBackPage',
      'LanguageSelectPage',
      'StudentAccountSetting',
      'StudentWithdrawPage',
    ],
  },
} as const;

/** The route of a tab navigator. */
export type MainTabs = keyof typeof tabRoutes;

/**
 * Merges the tabs of logged-in tutors and students into one map from tab to page list. This works
 * since the two share no tab name: with a shared one, its two lists would be intersected instead
 * of joined. Guests' tabs are left out, so a page that only their list of a tab has doesn't count
 * as a page of that tab here.
 */
type Stacks = (typeof tabRoutes)['AfterLoginTutorMain'] & (typeof tabRoutes)['AfterLoginStudentMain'];

/**
 * A union of tab names from both roles. The guests' four tabs are covered, because logged-in
 * tutors have tabs of the same names.
 */
export type Tab = keyof Stacks;

/**
 * For `BeforeLoginTutorMain` this leaves out `DiscountPage`, which only logged-in tutors have. If
 * `Tabs` is a union of navigators, only the tabs that they share remain. The intersection with
 * `Tab` lets the result be passed to `PageOf`, but it also drops a guest tab whose name is missing
 * from `Stacks`.
 */
export type TabOf<Tabs extends MainTabs> = Tab & keyof (typeof tabRoutes)[Tabs];

/**
 * Depends on the `as const` above, without which this would be plain `string`.
 * `PageOf<'DiscountPage'>` is just 'DiscountPage', while `PageOf<'StudentLiveHome'>` is
 * 'StudentLiveTutorialListPage': a tab needn't share its name with its first page.
 */
export type PageOf<Name extends Tab> = Stacks[Name][number];

/**
 * Narrows a plain string to a tab of the given navigator. 'DiscountPage' passes for
 * `AfterLoginTutorMain` but not for `BeforeLoginTutorMain`. Only own keys count, so an inherited
 * name such as 'toString' gives false.
 */
export const isTabOf = <Tabs extends MainTabs>(tabs: Tabs, name: string): name is TabOf<Tabs> =>
  Object.hasOwn(tabRoutes[tabs], name);
