import { NavigationTabIconBadgeChatRoom, NavigationTabIconBadgeLearning } from './badges';
import { describeTabs, type TabRow } from './description';
import { RewardsIcon } from './RewardsIcon';
import { tabIcon } from './tabIcon';

/** Tabs and pages that a tutor has with and without an account. */
const shared = {
  search: {
    route: 'CaseList',
    label: { tx: 'General.search' },
    Icon: tabIcon('btn_tab_search', 'btn_tab_search_selected'),
    pressEvent: 'C_Tutor_Tab_Case_List',
    resets: 'thisTab',
    swipeBack: 'never',
    stack: [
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
  },
  lessons: {
    route: 'AppHistory',
    label: { tx: 'General.lesson' },
    Icon: tabIcon('btn_tab_lesson', 'btn_tab_lesson_selected'),
    pressEvent: 'C_Tutor_Tab_Application',
    swipeBack: 'never',
    stack: [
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
  },
  chats: {
    route: 'ChatHistory',
    label: { tx: 'General.chat' },
    Icon: tabIcon('btn_tab_chat', 'btn_tab_chat_selected'),
    pressEvent: 'C_Tutor_Tab_Chat',
    swipeBack: 'never',
    stack: [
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
  },
  account: {
    route: 'AccountSummary',
    label: { tx: 'General.account' },
    Icon: tabIcon('btn_tab_profile', 'btn_tab_profile_selected'),
    pressEvent: 'C_Tutor_Tab_Account',
    swipeBack: { exceptOn: ['TutorPriceSettingPage'] },
    stack: [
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
  },
} as const satisfies Record<string, TabRow>;

const screens = {
  CaseList: 'CaseListPage',
  TutorAccountDeposit: 'TutorAccountDepositPage',
  HistoryChatroom: 'TutorChatroomPage',
  AppHistory: 'TutorApplicationHistoryPage',
  DiscountPage: 'TutorReferralPage',
  ChatHistory: 'TutorChatRoomHistoryPage',
  TutorBankAccountStatus: 'TutorBankAccountStatusPage',
  TutorCSSupportPage: 'CSSupportChatBotPage',
  AccountSummary: 'TutorAccountSummaryPage',
  AccountTransactionList: 'AccountTransactionListPage',
  AccountWithdrawal: 'AccountWithdrawalPage',
} as const;

export const tutorTabs = describeTabs({
  screens,
  pagesWithBar: ['CaseList', 'ChatHistory', 'AppHistory', 'AccountSummary', 'DiscountPage'],
  tabs: [
    {
      ...shared.search,
      swipeBack: { exceptOn: ['TutorPriceSettingPage'] },
      stack: [
        ...shared.search.stack,
        'TutorApplyRecommendCaseSuccess',
        'SimilarCasePage',
        'TutorDailyCheckinPage',
        'TutorPremiumIntroPage',
        'TutorPremiumRegisterPage',
        'TutorPremiumAvailableTimePage',
        'TutorPremiumSuccessPage',
      ],
    },
    { ...shared.lessons, Icon: NavigationTabIconBadgeLearning },
    {
      route: 'DiscountPage',
      label: { text: '獎賞', highlighted: true },
      Icon: RewardsIcon,
      pressEvent: 'C_Tutor_Tab_Promotion',
      swipeBack: 'never',
      stack: ['DiscountPage'],
    },
    {
      ...shared.chats,
      Icon: NavigationTabIconBadgeChatRoom,
      stack: [...shared.chats.stack, 'TutorProfileTimeTableEditPage'],
    },
    {
      ...shared.account,
      swipeBack: { exceptOn: ['TutorPriceSettingPage', 'TutorAccountDeposit', 'TutorBankAccountStatus'] },
      stack: [...shared.account.stack, 'AccountWithdrawal'],
    },
  ],
});

/** Tutors who look around without an account: no rewards, no badges, and fewer pages. */
export const guestTutorTabs = describeTabs({
  screens,
  pagesWithBar: ['CaseList', 'ChatHistory', 'AppHistory', 'AccountSummary'],
  tabs: [
    { ...shared.search, stack: [...shared.search.stack, 'TutorCourseTermsConditionPage'] },
    shared.lessons,
    { ...shared.chats, stack: [...shared.chats.stack, 'TutorAccountDeposit'] },
    shared.account,
  ],
});
