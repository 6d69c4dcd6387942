import { lazy, Suspense, useEffect, useState } from 'react';
import { restartApp, tapOnRestart } from '@/platform/restart';
import { releaseSplash } from '@/platform/splash';
import { FaultGuard } from './FaultGuard';
import { Splash } from './Splash';

/** Waits until the splash has been drawn, since loading the app keeps the phone busy. */
const splashDrawn = (): Promise<void> =>
  new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));

const App = lazy(async () => {
  await splashDrawn();
  return import('./main');
});

/** Whether this program has had a screen before. Its managers still hold the last user and pages then. */
let hadScreen = false;

const restart = (): void => void tapOnRestart.keep().finally(restartApp);

/**
 * Draws the splash at once; the app itself is loaded behind it. If Android opens another screen for a program that
 * lives on, the program restarts first.
 */
export const Root = () => {
  const [isRestarting] = useState(hadScreen);
  useEffect(() => {
    releaseSplash();
    if (hadScreen) restart();
    hadScreen = true;
    return tapOnRestart.screenClosed;
  }, []);
  return (
    <FaultGuard>
      {isRestarting ? (
        <Splash />
      ) : (
        <Suspense fallback={<Splash />}>
          <App />
        </Suspense>
      )}
    </FaultGuard>
  );
};
