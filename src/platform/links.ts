import { Linking } from 'react-native';
import { recordCall } from './outsideCalls';

/**
 * Opens an address in the app that the system has for it; false when there is none. The system is not asked
 * beforehand: phones deny every app that this one doesn't declare, and open it all the same.
 */
export const redirectTo = async (address: string): Promise<boolean> => {
  recordCall('links', 'open', address);
  try {
    await Linking.openURL(address);
    return true;
  } catch (error) {
    console.warn('This address could not be opened', error);
    return false;
  }
};
