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

/** Parameters by route, for the pages that take particular ones. */
interface OwnParams {
  AfterLoginTutorMain: TabParams | undefined;
  AfterLoginStudentMain: TabParams | undefined;
  BeforeLoginTutorMain: TabParams | undefined;
  LoadingPage: undefined;
  StartPage: undefined;
}

export type RouteParams = {
  [Route in RootRoute]: Route extends keyof OwnParams ? OwnParams[Route] : PageParams | undefined;
};
