import { lazy, Suspense, useEffect } from 'react';
import { loadFonts } from '@/platform/fonts';
import { releaseSplash } from '@/platform/splash';
import { installDevHandles, pageOfAddress } from './devHandles';
import { Splash } from './Splash';

const App = lazy(async () => {
  await installDevHandles();
  return (await pageOfAddress()) ?? import('./App');
});

/** Draws the splash at once; the app itself is loaded behind it. */
export const Root = () => {
  useEffect(() => {
    loadFonts();
    releaseSplash();
  }, []);
  return (
    <Suspense fallback={<Splash />}>
      <App />
    </Suspense>
  );
};
