export const onUncaughtError = (listener: (error: unknown) => void): void => {
  globalThis.addEventListener('error', ({ error }) => listener(error));
};
