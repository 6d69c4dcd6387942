/** Unchecked parameters: what a link or a notification hands over, and those of a page that is still to come. */
export interface PageParams {
  from?: string;
  [name: string]: unknown;
}

/** Opens a tab and, inside it, a page of the tab's stack. */
export interface TabParams {
  /** False keeps the stack's first page below the one that opens. */
  initial?: boolean;
  screen?: string;
  params?: PageParams & { screen?: string; params?: PageParams };
}

/** Names one open page, as `usePageKey()` tells it; what a `go_back_key` holds. */
export type PageKey = string;

export type FrameRoutes = {
  LoadingPage: undefined;
  AfterLoginTutorMain: TabParams | undefined;
  AfterLoginStudentMain: TabParams | undefined;
  BeforeLoginTutorMain: TabParams | undefined;
  /** Only with the development handles: any screen by its name, with the parameters that it takes. */
  ScreenByName: PageParams & { screenName: string };
};
