import { BackHandler } from 'react-native';

/**
 * Calls the handler when the phone's back button is pressed. The newest handler comes first; if it returns true, the
 * others aren't called. Returns a function that removes the handler.
 */
export const onHardwareBack = (handler: () => boolean): (() => void) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
};

export const exitApp = (): void => BackHandler.exitApp();
