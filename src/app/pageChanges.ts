import { doubleTap } from '@/components/buttons/doubleTap';
import { navigationRef } from '@/managers/navigation';
import { onHardwareBack } from '@/platform/hardwareBack';

/** Tells the guard against double taps when another page comes to the front. */
export const guardPageChanges = (): (() => void) => {
  let front: string | undefined;
  return navigationRef.addListener('state', () => {
    const key = navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined;
    if (key !== front) doubleTap.noteSceneChange();
    front = key;
  });
};

/** Lets the back button close a page that has no handler of its own. The navigator does that on phones only. */
export const closePagesOnBack = (): (() => void) =>
  onHardwareBack(() => {
    const canGoBack = navigationRef.isReady() && navigationRef.canGoBack();
    if (canGoBack) navigationRef.goBack();
    return canGoBack;
  });
