/** Calls the listener for errors that nobody caught, before the system deals with them. */
export const onUncaughtError = (listener: (error: unknown) => void): void => {
  const previous = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    listener(error);
    previous?.(error, isFatal);
  });
};

/** The phones' engine. React Native's types leave this function out. */
const engine: {
  enablePromiseRejectionTracker?(options: {
    allRejections: boolean;
    onUnhandled: (id: number, reason: unknown) => void;
  }): void;
} | null = HermesInternal;

/** Calls the listener when an `async` function fails and nobody caught it. In development React Native shows these. */
export const onUnhandledRejection = (listener: (reason: unknown) => void): void => {
  if (__DEV__) return;
  engine?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_id, reason) => listener(reason),
  });
};
