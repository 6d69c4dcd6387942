/** Phones have no handles from outside; those of the browser build stand in the twin of this file. */
export const installDevHandles = (): void => {};
