import { reloadAppAsync } from 'expo';
import { getLastNotificationResponse, type Notification } from 'expo-notifications';
import { keyValueStore } from './keyValueStore';
import { keyOf } from './notificationData';

/** Restarts the app. Only what it has stored is left. */
export const restartApp = (): void => void reloadAppAsync();

const KEPT_TAP = 'tapBeforeRestart';

const lastTap = () => getLastNotificationResponse()?.notification;

let followedTap: string | undefined;

/**
 * Android can close the app's screen while the program lives on, and open another one later, perhaps because of a tap
 * on a notification. The program then restarts, and has to take that tap along.
 */
export const tapOnRestart = {
  /** Call this when the screen closes: the taps until then have been followed. */
  screenClosed(): void {
    const tap = lastTap();
    followedTap = tap && keyOf(tap);
  },
  /** Keeps a tap that has come since then. */
  async keep(): Promise<void> {
    const tap = lastTap();
    if (tap && keyOf(tap) !== followedTap) await keyValueStore.set(KEPT_TAP, JSON.stringify(tap));
  },
  /** The notification whose tap was kept, once. */
  async take(): Promise<Notification | null> {
    const tap = await keyValueStore.get(KEPT_TAP);
    if (tap) await keyValueStore.remove(KEPT_TAP);
    return tap && JSON.parse(tap);
  },
};
