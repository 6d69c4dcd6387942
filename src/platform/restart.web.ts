export const restartApp = (): void => location.reload();

/** A browser closes the program together with its page. */
export const tapOnRestart = { screenClosed: (): void => {}, keep: async (): Promise<void> => {} };
