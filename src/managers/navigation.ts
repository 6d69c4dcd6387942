import { CommonActions, createNavigationContainerRef, StackActions } from '@react-navigation/native';
import type { RootRoute } from './rootRoutes';
import type { PageKey, PageParams, Route, RouteParams, TabParams } from './routeParams';
import { stepsBackTo } from './stepsBackTo';

export const navigationRef = createNavigationContainerRef<RouteParams>();

type OptionalParams<Params> = undefined extends Params ? [params?: Params] : [params: Params];

/** As `navigate`, for parameters that come from outside the app and that no type can vouch for. */
export const navigateUnchecked = (route: Route, params?: object): void => {
  if (!navigationRef.isReady()) return;
  const isFirst = currentRoute() === 'LoadingPage';
  navigationRef.dispatch(
    isFirst ? StackActions.replace(route, params) : CommonActions.navigate(route, params, { pop: true }),
  );
};

/**
 * Opens a page: in the stack of the tab in front when that has the route, else on the root stack. A page that is
 * already open there comes back to the front with the new parameters, and those above it close. The first page takes
 * the place of the splash, to which nobody goes back.
 */
export const navigate = <Name extends Route>(
  route: Name,
  ...[params]: OptionalParams<RouteParams[Name]>
): void => navigateUnchecked(route, params);

/** Opens a main tab, or a page inside it, of the tab navigator that is in front. */
export const navigateToTab = (tab: string, params?: TabParams): void => {
  if (navigationRef.isReady()) navigationRef.dispatch(CommonActions.navigate(tab, params, { pop: true }));
};

/** Closes whatever covers the main tabs and shows the first page of a tab. */
export const showTabStart = (
  tabs: 'AfterLoginStudentMain' | 'AfterLoginTutorMain' | 'BeforeLoginTutorMain',
  tab: string,
  params?: PageParams,
): void => navigate(tabs, { screen: tab, params: { screen: tab, params, pop: true } });

/** Opens a page once more above the others, even when it is open already. */
export const push = <Name extends Route>(
  route: Name,
  ...[params]: OptionalParams<RouteParams[Name]>
): void => {
  if (navigationRef.isReady()) navigationRef.dispatch(StackActions.push(route, params));
};

export const replace = <Name extends Route>(
  route: Name,
  ...[params]: OptionalParams<RouteParams[Name]>
): void => {
  if (navigationRef.isReady()) navigationRef.dispatch(StackActions.replace(route, params));
};

/** Opens a page and closes all others, so that the next user finds nothing of the one who leaves. */
export const startOver = (route: RootRoute, params?: TabParams): void => {
  if (navigationRef.isReady()) navigationRef.resetRoot({ index: 0, routes: [{ name: route, params }] });
};

/** Closes all pages of the root stack but the one in front. */
export const closePagesBelow = (): void => {
  if (!navigationRef.isReady()) return;
  const state = navigationRef.getRootState();
  if (state) navigationRef.resetRoot({ ...state, index: 0, routes: state.routes.slice(-1) });
};

export const goBack = (): void => {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
};

/** Closes all pages of the stack in front but its first. */
export const goBackToFirst = (): void => {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.dispatch(StackActions.popToTop());
};

const stepsTo = (key: PageKey | undefined, closesIt: boolean) => {
  const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  return key && state ? stepsBackTo(state, key, closesIt) : undefined;
};

/** A page that another one covers is open too. */
export const isPageOpen = (key: PageKey | undefined): boolean => stepsTo(key, false) !== undefined;

const goBackAlong = (key: PageKey | undefined, closesIt: boolean): void => {
  const steps = stepsTo(key, closesIt);
  if (!steps) goBack();
  for (const step of steps ?? []) navigationRef.dispatch(step);
};

/** Returns to the page of a `go_back_key`, closing those above it; without that page, one page back. */
export const goBackTo = (key: PageKey | undefined): void => goBackAlong(key, false);

/** Closes the page of a `go_back_key` too, and so returns to the page that opened it. */
export const goBackPast = (key: PageKey | undefined): void => goBackAlong(key, true);

/** Name of the page in front, inside the tabs too. */
export const currentRoute = (): string | undefined =>
  navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined;
