import { doubleTap } from '@/components/buttons/doubleTap';
import { navigationRef } from '@/managers/navigation';
import { onHardwareBack } from '@/platform/hardwareBack';

/** Tells the guard against double taps whenever another page comes to the front. */
export const guardPageChanges = (): (() => void) => {
  let front: string | undefined;
  return navigationRef.addListener('state', () => {
    const key = navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined;
    if (key !== front) doubleTap.noteSceneChange();
    front = key;
  });
};

/** Back closes a page that has no handler of its own; the navigator sees to that on the phones only. */
export const closePagesOnBack = (): (() => void) =>
  onHardwareBack(() => {
    const canGoBack = navigationRef.isReady() && navigationRef.canGoBack();
    if (canGoBack) navigationRef.goBack();
    return canGoBack;
  });
