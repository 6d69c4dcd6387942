import type { SocialPlatform } from '@/net/requests/account';
import type { RootRoute } from './rootRoutes';

/** What most pages take: who opened them, and whatever a link or notification hands over. */
export interface PageParams {
  from?: string;
  [name: string]: unknown;
}

/** Opens a tab and, inside it, a page of the tab's stack. */
export interface TabParams {
  screen?: string;
  params?: PageParams & { screen?: string; params?: PageParams };
}

/** The outside account with which somebody signs up. */
export interface SocialSignUpInfo {
  /** Empty when the service told none. */
  email: string;
  /** This phone's device id. */
  uuid: string | null;
  platform: { type: SocialPlatform; id: string };
}

/** Carries a sign-up from page to page. */
export interface SignUpRouteParams {
  phoneNo?: string;
  /** "Notes" or "Video" when one of those pages asked a guest to sign up. */
  source?: string;
  isFromFG?: boolean;
  info?: SocialSignUpInfo;
  email?: string;
  haveCoupon?: boolean;
}

/** Parameters by route, for the pages that take particular ones. */
interface OwnParams {
  AfterLoginTutorMain: TabParams | undefined;
  AfterLoginStudentMain: TabParams | undefined;
  BeforeLoginTutorMain: TabParams | undefined;
  LoadingPage: undefined;
  StartPage: undefined;
  StudentLoginPage: undefined;
  TutorLoginPage: undefined;
  ForgetPasswordPage: undefined;
  LoginOrRegisterPage: SignUpRouteParams | undefined;
  RegisterPage: SignUpRouteParams | undefined;
  StudentBeforeLoginPage: SignUpRouteParams | undefined;
  TutorBeforeLoginPage: SignUpRouteParams | undefined;
  FGRegisterPage: (SignUpRouteParams & { FGCreateAccount: boolean }) | undefined;
  SMSOTPPage: SignUpRouteParams | undefined;
  RegistrationEmailPage: SignUpRouteParams | undefined;
  RegistrationDetailPage: SignUpRouteParams | undefined;
}

export type RouteParams = {
  [Route in RootRoute]: Route extends keyof OwnParams ? OwnParams[Route] : PageParams | undefined;
};
