import { BackHandler } from 'react-native';

/**
 * Calls the handler when the phone's back button is pressed, the newest handler first; one that answers true
 * keeps the others from hearing of it. Returns the end of the subscription.
 */
export const onHardwareBack = (handler: () => boolean): (() => void) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
};

export const exitApp = (): void => BackHandler.exitApp();
