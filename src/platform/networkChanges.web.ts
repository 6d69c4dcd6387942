export const onNetworkChange = (listener: () => void): void => window.addEventListener('online', listener);
