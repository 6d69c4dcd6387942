import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network';

/**
 * Calls the listener when the phone changes to another network, or has its network back, until the function returned is
 * called.
 */
export const onNetworkChange = (listener: () => void): (() => void) => {
  let last: NetworkState | undefined;
  const subscription = addNetworkStateListener((state) => {
    // Android also reports the same network again: as its signal changes, and once it is known to reach the internet.
    const isNew = state.type !== last?.type;
    // The first report only tells which network there is.
    if (last && isNew && state.isConnected) listener();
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
