import type { SocialPlatform } from '@/net/requests/account';
import type { UserType } from '@/session/types';

/** The outside account with which somebody signs up. */
export interface SocialSignUpInfo {
  /** Empty if the sign-in service gave none. */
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
}

export type AuthRoutes = {
  /** The role whose saved login failed for lack of a connection. */
  StartPage: { unreachedRole?: UserType | null } | undefined;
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
};
