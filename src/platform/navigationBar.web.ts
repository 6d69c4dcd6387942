/**
 * Does nothing, so that shared code can call it in a browser too.
 */
export const styleNavigationBar = (): void => {};
