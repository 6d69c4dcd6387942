/**
 * Hands listeners the bare error or rejection reason from the browser's global events; no listener
 * is removed again.
 */
export const onUncaughtError = (listener: (error: unknown) => void): void => {
  globalThis.addEventListener('error', ({ error }) => listener(error));
};

export const onUnhandledRejection = (listener: (reason: unknown) => void): void => {
  globalThis.addEventListener('unhandledrejection', ({ reason }) => listener(reason));
};
