import { StackActions } from '@react-navigation/native';
import { goBack, navigate, navigationRef, openRoutes, replace } from '@/managers/navigation';
import type { RootRoute } from '@/managers/rootRoutes';

/** The routes of `LoginOrRegisterPage`, which asks for the phone number. */
const SIGN_UP_ENTRIES: readonly RootRoute[] = [
  'RegisterPage',
  'LoginOrRegisterPage',
  'StudentBeforeLoginPage',
  'TutorBeforeLoginPage',
];

/** Goes one page back, and from the first page to the given one. */
export const goBackOr = (route: 'StartPage' | 'LoginOrRegisterPage'): void => {
  if (openRoutes().length > 1) goBack();
  else navigate(route);
};

/** Closes the pages of a sign-up above the one that asks for the phone number, which keeps what was typed. */
export const backToSignUpEntry = (): void => {
  const routes = openRoutes();
  const entry = routes.findLastIndex((route) => SIGN_UP_ENTRIES.includes(route));
  if (entry < 0) replace('RegisterPage');
  else navigationRef.dispatch(StackActions.pop(routes.length - 1 - entry));
};
