import { NavigationBar } from 'expo-navigation-bar';
import { deviceOS } from './device';

/** Android's own buttons stand dark on the app's white. */
export const styleNavigationBar = (): void => {
  if (deviceOS() === 'android') NavigationBar.setStyle('dark');
};
