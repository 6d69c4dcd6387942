import { useSyncExternalStore } from 'react';
import { now } from '@/platform/clock';
import { createListeners } from '@/platform/listeners';

const changes = createListeners();
let changedAt: number | undefined;

/** Makes every avatar of the user load the picture again. */
export const ownPictureChanged = (): void => {
  changedAt = now();
  changes.notify();
};

/** When the user last uploaded a picture since the app was started. */
export const useOwnPictureTime = (): number | undefined =>
  useSyncExternalStore(changes.subscribe, () => changedAt);
