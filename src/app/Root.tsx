import { lazy, Suspense, useEffect } from 'react';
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

/** Draws the splash at once; the app itself is loaded behind it. */
export const Root = () => {
  useEffect(releaseSplash, []);
  return (
    <FaultGuard>
      <Suspense fallback={<Splash />}>
        <App />
      </Suspense>
    </FaultGuard>
  );
};
