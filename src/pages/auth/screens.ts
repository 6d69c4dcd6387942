/*
 * Maps the names of the sign-up and login routes to their pages. Several names share one page, and
 * each value is a function, so the imported component is read when the function is called and not
 * while this module loads.
 */
import { ForgetPasswordPage } from './ForgetPasswordPage';
import { LoginOrRegisterPage } from './LoginOrRegisterPage';
import { LoginPage } from './LoginPage';
import { RegistrationDetailPageV2 } from './RegistrationDetailPageV2';
import { RegistrationEmailPage } from './RegistrationEmailPage';
import { RegistrationPage } from './RegistrationPage';
import { SMSOTPPage } from './SMSOTPPage';
import { StartPage } from './StartPage';

/** Sign-up and login. */
export const authScreens = {
  StartPage: () => StartPage,
  StudentLoginPage: () => LoginPage,
  TutorLoginPage: () => LoginPage,
  // This name and the next three are also the sign-up entries in `wayBack.ts`; the two lists must
  // agree for the way back to find the page.
  StudentBeforeLoginPage: () => LoginOrRegisterPage,
  TutorBeforeLoginPage: () => LoginOrRegisterPage,
  RegisterPage: () => LoginOrRegisterPage,
  LoginOrRegisterPage: () => LoginOrRegisterPage,
  FGRegisterPage: () => RegistrationPage,
  SMSOTPPage: () => SMSOTPPage,
  RegistrationDetailPage: () => RegistrationDetailPageV2,
  RegistrationEmailPage: () => RegistrationEmailPage,
  ForgetPasswordPage: () => ForgetPasswordPage,
};
