import { addNetworkStateListener } from 'expo-network';

/** Calls the listener each time the phone gets a network, another one or the same again. */
export const onNetworkChange = (listener: () => void): void => {
  // The first report only tells which network there is.
  let isFirst = true;
  addNetworkStateListener(({ isConnected }) => {
    if (isConnected && !isFirst) listener();
    isFirst = false;
  });
};
