import { Linking } from 'react-native';

/** The address that opened the app, if one did. */
export const getOpeningLink = (): Promise<string | null | undefined> => Linking.getInitialURL();

/** Calls the listener for each address that is opened while the app runs. */
export const onLink = (listener: (address: string) => void): (() => void) => {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
};
