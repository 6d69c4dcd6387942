import { CommonActions, createNavigationContainerRef, StackActions } from '@react-navigation/native';
import type { RootRoute } from './rootRoutes';
import type { PageParams, RouteParams, TabParams } from './routeParams';

export const navigationRef = createNavigationContainerRef<RouteParams>();

type OptionalParams<Params> = undefined extends Params ? [params?: Params] : [params: Params];

/**
 * Opens a page of the root stack. A page that is already open comes back to the front with the new parameters, and
 * those above it close. The first page takes the place of the splash, to which nobody goes back.
 */
export const navigate = <Route extends keyof RouteParams>(
  route: Route,
  ...[params]: OptionalParams<RouteParams[Route]>
): void => {
  if (!navigationRef.isReady()) return;
  const isFirst = currentRoute() === 'LoadingPage';
  navigationRef.dispatch(
    isFirst ? StackActions.replace(route, params) : CommonActions.navigate(route, params, { pop: true }),
  );
};

/** Opens a main tab, or a page inside it, of the tab navigator that is in front. */
export const navigateToTab = (tab: string, params?: TabParams): void => {
  if (navigationRef.isReady()) navigationRef.dispatch(CommonActions.navigate(tab, params, { pop: true }));
};

/** Opens a page once more above the others, even when it is open already. */
export const push = <Route extends keyof RouteParams>(
  route: Route,
  ...[params]: OptionalParams<RouteParams[Route]>
): void => {
  if (navigationRef.isReady()) navigationRef.dispatch(StackActions.push(route, params));
};

export const replace = <Route extends keyof RouteParams>(
  route: Route,
  ...[params]: OptionalParams<RouteParams[Route]>
): void => {
  if (navigationRef.isReady()) navigationRef.dispatch(StackActions.replace(route, params));
};

/** Opens a page and closes all others, so that the next user finds nothing of the one who leaves. */
export const startOver = (route: RootRoute): void => {
  if (navigationRef.isReady()) navigationRef.resetRoot({ index: 0, routes: [{ name: route }] });
};

export const goBack = (): void => {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
};

/** Name of the page in front, inside the tabs too. */
export const currentRoute = (): string | undefined =>
  navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined;

/** A parameter's value, or the preset when the page got none. */
export const getNavigationParamValue = <Value>(
  params: PageParams | undefined,
  name: string,
  preset: Value | null = null,
): Value | null => (params?.[name] as Value | null | undefined) ?? preset;
