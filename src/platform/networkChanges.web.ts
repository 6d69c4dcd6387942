/**
 * Calls the listener whenever the browser comes back online, until unsubscribed.
 */
export const onNetworkChange = (listener: () => void): (() => void) => {
  window.addEventListener('online', listener);
  return () => window.removeEventListener('online', listener);
};
