import { addNetworkStateListener, type NetworkState } from 'expo-network';

/** Calls the listener when the phone changes to another network, or has its network back. */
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
