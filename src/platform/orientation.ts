import * as ScreenOrientation from 'expo-screen-orientation';

/** Upright, whatever a page allowed before. */
export const lockPortrait = (): void => {
  ScreenOrientation.lockAsync(ScreenOrientation.OrientationLock.PORTRAIT_UP).catch(() => {});
};

export const lockLandscape = (): void => {
  ScreenOrientation.lockAsync(ScreenOrientation.OrientationLock.LANDSCAPE_RIGHT).catch(() => {});
};
