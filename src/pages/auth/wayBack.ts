import { StackActions } from '@react-navigation/native';
import { goBack, navigate, navigationRef, replace } from '@/managers/navigation';
import { type RootRoute, rootRoutes } from '@/managers/rootRoutes';

/** Routes of the open pages, the one in front last. */
const openRoutes = (): RootRoute[] =>
  navigationRef.getRootState()?.routes.map(({ name }) => name as RootRoute) ?? [];

/** Goes one page back, and from the first page to the given one. */
export const goBackOr = (route: 'StartPage' | 'LoginOrRegisterPage'): void => {
  if (openRoutes().length > 1) goBack();
  else navigate(route);
};

/** Closes the pages of a sign-up above the one that asks for the phone number, which keeps what was typed. */
export const backToSignUpEntry = (): void => {
  const routes = openRoutes();
  const entry = routes.map((route) => rootRoutes[route]).lastIndexOf('LoginOrRegisterPage');
  if (entry < 0) replace('RegisterPage');
  else navigationRef.dispatch(StackActions.pop(routes.length - 1 - entry));
};
