/** Browsers zoom whole pages. */
export const keepTextSize = (): void => {};
