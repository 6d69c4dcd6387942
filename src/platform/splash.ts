import * as SplashScreen from 'expo-splash-screen';

/** Keeps the system's splash screen up until the app has something to show. */
export const holdSplash = (): void => {
  SplashScreen.preventAutoHideAsync().catch(() => {});
};

export const releaseSplash = (): void => SplashScreen.hide();
