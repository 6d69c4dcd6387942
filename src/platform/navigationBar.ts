import { NavigationBar } from 'expo-navigation-bar';
import { deviceOS } from './device';

/** Dark system buttons on Android, since the app's background is white. */
export const styleNavigationBar = (): void => {
  if (deviceOS() === 'android') NavigationBar.setStyle('dark');
};
