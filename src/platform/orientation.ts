import * as ScreenOrientation from 'expo-screen-orientation';

/** Turns the screen upright again, even if a page had turned it. */
export const lockPortrait = (): void => {
  ScreenOrientation.lockAsync(ScreenOrientation.OrientationLock.PORTRAIT_UP).catch(() => {});
};

export const lockLandscape = (): void => {
  ScreenOrientation.lockAsync(ScreenOrientation.OrientationLock.LANDSCAPE_RIGHT).catch(() => {});
};
