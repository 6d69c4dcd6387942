/*
 * Describes two sets of tabs for tutors, one for those logged in and one for guests. Both spread
 * the rows in `shared`, which lack a `stack`, and add the pages that belong to the set.
 * `navigators.tsx` gives each set to `TabNavigator`. Neither asks for all stacks at once, so a
 * tab's pages are first drawn when it is visited.
 */
import { tabRoutes } from '@/managers/tabRoutes';
import { NavigationTabIconBadgeChatRoom, NavigationTabIconBadgeLearning } from './badges';
import type { TabRow, TabsDescription } from './description';
import { RewardsIcon } from './RewardsIcon';
import { tabIcon } from './tabIcon';

/**
 * The two groups have the same four tab names in use below, but their page lists are separate: a
 * page added for logged-in tutors doesn't reach guests.
 */
const { AfterLoginTutorMain: stacks, BeforeLoginTutorMain: guestStacks } = tabRoutes;

/** Tabs of tutors, whether logged in or not. */
const shared = {
  search: {
    route: 'CaseList',
    label: { tx: 'General.search' },
    Icon: tabIcon('btn_tab_search', 'btn_tab_search_selected'),
    pressEvent: 'C_Tutor_Tab_Case_List',
    resets: 'thisTab',
    swipeBack: 'never',
  },
  lessons: {
    route: 'AppHistory',
    label: { tx: 'General.lesson' },
    Icon: tabIcon('btn_tab_lesson', 'btn_tab_lesson_selected'),
    pressEvent: 'C_Tutor_Tab_Application',
    swipeBack: 'never',
  },
  chats: {
    route: 'ChatHistory',
    label: { tx: 'General.chat' },
    Icon: tabIcon('btn_tab_chat', 'btn_tab_chat_selected'),
    pressEvent: 'C_Tutor_Tab_Chat',
    swipeBack: 'never',
  },
  account: {
    route: 'AccountSummary',
    label: { tx: 'General.account' },
    Icon: tabIcon('btn_tab_profile', 'btn_tab_profile_selected'),
    pressEvent: 'C_Tutor_Tab_Account',
    swipeBack: { exceptOn: ['TutorPriceSettingPage'] },
  },
} as const satisfies Record<string, Omit<TabRow, 'stack'>>;

/**
 * Properties written after a spread replace the shared ones whole; lists aren't merged. That is
 * why the account tab names 'TutorPriceSettingPage' again beside its two further exceptions. The
 * search tab likewise turns 'never' into a swipe that works on all its pages but one, while guests
 * keep 'never'. Icons with badges replace the plain ones for lessons and chats.
 */
export const tutorTabs: TabsDescription = {
  pagesWithBar: ['CaseList', 'ChatHistory', 'AppHistory', 'AccountSummary', 'DiscountPage'],
  tabs: [
    {
      ...shared.search,
      swipeBack: { exceptOn: ['TutorPriceSettingPage'] },
      stack: stacks.CaseList,
    },
    { ...shared.lessons, Icon: NavigationTabIconBadgeLearning, stack: stacks.AppHistory },
    {
      route: 'DiscountPage',
      label: { tx: 'Tabs.rewards', highlighted: true },
      Icon: RewardsIcon,
      pressEvent: 'C_Tutor_Tab_Promotion',
      swipeBack: 'never',
      stack: stacks.DiscountPage,
    },
    {
      ...shared.chats,
      Icon: NavigationTabIconBadgeChatRoom,
      stack: stacks.ChatHistory,
    },
    {
      ...shared.account,
      swipeBack: { exceptOn: ['TutorPriceSettingPage', 'TutorAccountDeposit', 'TutorBankAccountStatus'] },
      stack: stacks.AccountSummary,
    },
  ],
};

/** The tabs of tutors who aren't logged in: no rewards, no badges, and fewer pages. */
export const guestTutorTabs: TabsDescription = {
  pagesWithBar: ['CaseList', 'ChatHistory', 'AppHistory', 'AccountSummary'],
  tabs: [
    { ...shared.search, stack: guestStacks.CaseList },
    { ...shared.lessons, stack: guestStacks.AppHistory },
    { ...shared.chats, stack: guestStacks.ChatHistory },
    { ...shared.account, stack: guestStacks.AccountSummary },
  ],
};
