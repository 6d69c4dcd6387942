import { addNetworkStateListener, type NetworkState } from 'expo-network';

/** Calls the listener each time the phone gets a network, another one or the same again. */
export const onNetworkChange = (listener: () => void): void => {
  // The first report only tells which network there is.
  let last: NetworkState | undefined;
  addNetworkStateListener(({ type, isConnected, isInternetReachable }) => {
    // Android also reports each change in the strength of the signal.
    const isNew = type !== last?.type || isInternetReachable !== last?.isInternetReachable;
    if (last && isNew && isConnected) listener();
    last = { type, isConnected, isInternetReachable };
  });
};
