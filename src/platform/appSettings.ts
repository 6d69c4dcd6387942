import { Linking } from 'react-native';

/** Opens the app's own page of the system settings, where the user can grant what was refused. */
export const openAppSettings = (): void => {
  Linking.openSettings().catch((error) => console.warn('The settings could not be opened', error));
};
