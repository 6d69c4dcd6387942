import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network';

/**
 * Calls the listener when the phone changes to another network, or has its network back, until the function returned is
 * called.
 */
export const onNetworkChange = (listener: () => void): (() => void) => {
  let last: NetworkState | undefined;
  const subscription = addNetworkStateListener((state) => {
    const { type, isConnected, isInternetReachable } = state;
    // Android also reports each change in the strength of the signal.
    const isNew = type !== last?.type || isInternetReachable !== last?.isInternetReachable;
    // The first report only tells which network there is.
    if (last && isNew && isConnected) listener();
    last = state;
  });
  // A phone without a network reports nothing until it is back.
  getNetworkStateAsync().then(
    (state) => {
      last ??= state;
    },
    () => {},
  );
  return () => subscription.remove();
};
