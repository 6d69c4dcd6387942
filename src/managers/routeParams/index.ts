import type { MainTabs, PageOf, Tab, TabOf } from '../tabRoutes';
import type { ApplicationsRoutes } from './applications';
import type { ApplyRoutes } from './apply';
import type { AuthRoutes } from './auth';
import type { CaseListRoutes } from './caselist';
import type { ChatListsRoutes } from './chatlists';
import type { ChatroomRoutes } from './chatroom';
import type { CreateCaseRoutes } from './createcase';
import type { HelpRoutes } from './help';
import type { LiveCourseRoutes } from './livecourse';
import type { OnboardingRoutes } from './onboarding';
import type { RewardsRoutes } from './rewards';
import type { StudentAccountRoutes } from './studentaccount';
import type { StudentHomeRoutes } from './studenthome';
import type { StudentWalletRoutes } from './studentwallet';
import type { TutorAccountRoutes } from './tutoraccount';
import type { TutorProfileRoutes } from './tutorprofile';
import type { TutorSearchRoutes } from './tutorsearch';
import type { TutorWalletRoutes } from './tutorwallet';

export type { PageKey } from './common';

/**
 * The parameters of each page, whether it is on the root stack or in a tab's stack. Each feature has a file for its
 * own routes. A parameter may be a callback by which the page answers the one that opened it.
 */
type PageRoutes = ApplicationsRoutes &
  ApplyRoutes &
  AuthRoutes &
  CaseListRoutes &
  ChatListsRoutes &
  ChatroomRoutes &
  CreateCaseRoutes &
  HelpRoutes &
  LiveCourseRoutes &
  OnboardingRoutes &
  RewardsRoutes &
  StudentAccountRoutes &
  StudentHomeRoutes &
  StudentWalletRoutes &
  TutorAccountRoutes &
  TutorProfileRoutes &
  TutorSearchRoutes &
  TutorWalletRoutes;

/** A route that shows a page: neither the splash nor a tab navigator. */
export type PageRoute = keyof PageRoutes;

/** One of these pages, with the parameters that it takes. */
type Opening<Name extends PageRoute> = Name extends unknown
  ? { screen: Name } & (undefined extends PageRoutes[Name]
      ? { params?: PageRoutes[Name] }
      : { params: PageRoutes[Name] })
  : never;

/** A page of a tab's stack. */
export type PageInTab<Name extends Tab> = Opening<PageOf<Name>>;

/** Opens a tab and, inside it, a page of the tab's stack. */
export type TabParams<Name extends Tab> = Name extends unknown
  ? {
      screen: Name;
      params?: PageInTab<Name> & {
        /** Opens the tab's first page too, below this one. */
        initial?: false;
        /** If the page is open already, returns to it instead of opening it again. */
        pop?: true;
      };
    }
  : never;

export type RouteParams = PageRoutes & { [Tabs in MainTabs]: TabParams<TabOf<Tabs>> | undefined } & {
  LoadingPage: undefined;
  /** Only with the development handles: any row of `src/app/screens.ts`, with the parameters that it takes. */
  ScreenByName: { screenName: string };
};

export type Route = keyof RouteParams;
