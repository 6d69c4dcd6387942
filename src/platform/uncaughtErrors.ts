/** Calls the listener for errors that nobody caught, before the system deals with them. */
export const onUncaughtError = (listener: (error: unknown) => void): void => {
  const previous = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    listener(error);
    previous?.(error, isFatal);
  });
};
