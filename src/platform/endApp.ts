import { BackHandler, Platform } from 'react-native';
import { recordCall } from './outsideCalls';

/** Ends the app where the system lets it, which only Android does; false elsewhere. */
export const endApp = (): boolean => {
  recordCall('app', 'end');
  if (Platform.OS !== 'android') return false;
  BackHandler.exitApp();
  return true;
};
