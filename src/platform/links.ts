import { Linking } from 'react-native';
import { recordCall } from './outsideCalls';

/**
 * Opens an address in the app that the system has for it; false if there is none. `canOpenURL` isn't asked first: it
 * says no for every app that this one doesn't declare, though the address would open.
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
