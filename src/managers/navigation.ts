import { CommonActions, createNavigationContainerRef, StackActions } from '@react-navigation/native';
import type { RootRoute } from './rootRoutes';
import type { PageInTab, PageKey, Route, RouteParams } from './routeParams';
import { stepsBackTo } from './stepsBackTo';
import type { MainTabs, Tab, TabOf } from './tabRoutes';

export const navigationRef = createNavigationContainerRef<RouteParams>();

type OptionalParams<Params> = undefined extends Params ? [params?: Params] : [params: Params];

const dispatchOpening = (route: Route, params?: object): void => {
  if (!navigationRef.isReady()) return;
  const isFirst = currentRoute() === 'LoadingPage';
  navigationRef.dispatch(
    isFirst ? StackActions.replace(route, params) : CommonActions.navigate(route, params, { pop: true }),
  );
};

/**
 * Opens a page in the stack of the tab in front if that has the route, else on the root stack. If the page is open
 * there already, it comes back to the front with the new parameters, and the pages above it close. The first page
 * replaces the splash.
 */
export const navigate = <Name extends Route>(
  route: Name,
  ...[params]: OptionalParams<RouteParams[Name]>
): void => dispatchOpening(route, params);

/** Switches to a tab. The pages that are open in it stay open. */
export const navigateToTab = (tab: Tab): void => {
  if (navigationRef.isReady()) navigationRef.dispatch(CommonActions.navigate(tab, undefined, { pop: true }));
};

/** Closes all pages above the main tabs, and opens a page in a tab, above the tab's first page. */
export const openInTab = <Tabs extends MainTabs, Name extends TabOf<Tabs>>(
  tabs: Tabs,
  tab: Name,
  page: PageInTab<Name>,
): void => dispatchOpening(tabs, { screen: tab, params: { ...page, initial: false, pop: true } });

/** Closes all pages above the main tabs, and shows the first page of a tab. */
export const showTabStart = <Tabs extends MainTabs, Name extends TabOf<Tabs> & Route>(
  tabs: Tabs,
  tab: Name,
  params?: RouteParams[Name],
): void => dispatchOpening(tabs, { screen: tab, params: { screen: tab, params, pop: true } });

/** Opens a page above the others, even if it is open already. */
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

/** Opens a page and closes all others, so that the next user finds no page of the last one. */
export const startOver = <Name extends RootRoute>(
  route: Name,
  ...[params]: OptionalParams<RouteParams[Name]>
): void => {
  if (navigationRef.isReady()) navigationRef.resetRoot({ index: 0, routes: [{ name: route, params }] });
};

/** Closes all pages of the root stack but the one in front and the page `kept`. */
export const closePagesBelow = (kept?: RootRoute): void => {
  const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  if (!state) return;
  const routes = state.routes.filter(({ name }, place) => place === state.index || name === kept);
  if (routes.length < state.routes.length)
    navigationRef.resetRoot({ ...state, index: routes.length - 1, routes });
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

/** True also if other pages cover it. */
export const isPageOpen = (key: PageKey | undefined): boolean => stepsTo(key, false) !== undefined;

const goBackAlong = (key: PageKey | undefined, closesIt: boolean): void => {
  const steps = stepsTo(key, closesIt);
  if (!steps) goBack();
  for (const step of steps ?? []) navigationRef.dispatch(step);
};

/** Returns to the page with this `go_back_key` and closes those above it. If it isn't open, goes back one page. */
export const goBackTo = (key: PageKey | undefined): void => goBackAlong(key, false);

/** Closes the page with this `go_back_key` too, and so returns to the one before it. */
export const goBackPast = (key: PageKey | undefined): void => goBackAlong(key, true);

/** Routes of the root stack's open pages, the one in front last. */
export const openRoutes = (): RootRoute[] =>
  navigationRef.getRootState()?.routes.map(({ name }) => name as RootRoute) ?? [];

/** Name of the page in front, inside the tabs too. */
export const currentRoute = (): string | undefined =>
  navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined;
