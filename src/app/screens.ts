/*
 * Joins the route tables of the features into one object, from a route's name to a function that
 * returns its component. `TabNavigator` hands these functions to the stacks as `getComponent`, so
 * a getter runs only when its route is drawn. The `satisfies` check at the end stops the build if
 * a name in `PageRoute` has no getter. If two tables hold the same route, the one spread later
 * wins.
 */
import type { ComponentType } from 'react';
import type { PageRoute } from '@/managers/routeParams';
import { applicationsScreens } from '@/pages/applications/screens';
import { applyScreens } from '@/pages/apply/screens';
import { authScreens } from '@/pages/auth/screens';
import { caseListScreens } from '@/pages/caselist/screens';
import { chatListsScreens } from '@/pages/chatlists/screens';
import { createCaseScreens } from '@/pages/createcase/screens';
import { helpScreens } from '@/pages/help/screens';
import { liveCourseScreens } from '@/pages/livecourse/screens';
import { onboardingScreens } from '@/pages/onboarding/screens';
import { rewardsScreens } from '@/pages/rewards/screens';
import { studentAccountScreens } from '@/pages/studentaccount/screens';
import { studentHomeScreens } from '@/pages/studenthome/screens';
import { AccountTransactionListPageStudent } from '@/pages/studentwallet/AccountTransactionListPageStudent';
import { studentWalletScreens } from '@/pages/studentwallet/screens';
import { tutorAccountScreens } from '@/pages/tutoraccount/screens';
import { tutorProfileScreens } from '@/pages/tutorprofile/screens';
import { tutorSearchScreens } from '@/pages/tutorsearch/screens';
import { AccountTransactionListPage } from '@/pages/tutorwallet/AccountTransactionListPage';
import { tutorWalletScreens } from '@/pages/tutorwallet/screens';
import { isTutor } from '@/session/role';

/** Returns the component of a page. Its module is loaded when the page is first opened. */
type ScreenGetter = () => ComponentType;

/** The page that each route shows, on the root stack and in the tabs. Each feature adds its own `screens.ts` here. */
export const screens = {
  ...caseListScreens,
  ...applyScreens,
  ...applicationsScreens,
  ...authScreens,
  ...helpScreens,
  ...rewardsScreens,
  ...tutorSearchScreens,
  ...tutorProfileScreens,
  ...onboardingScreens,
  ...liveCourseScreens,
  ...studentHomeScreens,
  ...tutorAccountScreens,
  ...tutorWalletScreens,
  ...studentWalletScreens,
  ...studentAccountScreens,
  ...createCaseScreens,
  ...chatListsScreens,
  // Tutors and students share this route but see different pages. The role is read when the getter
  // is called, not when this module loads, so a login after the start still counts.
  AccountTransactionList: () => (isTutor() ? AccountTransactionListPage : AccountTransactionListPageStudent),
} satisfies Record<PageRoute, ScreenGetter>;
