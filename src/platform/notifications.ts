import { getMessaging, getToken } from '@react-native-firebase/messaging';
import * as Notifications from 'expo-notifications';
import { AppState } from 'react-native';
import { isSetUp } from '@/config/providers';
import { deviceOS } from './device';
import { keyValueStore } from './keyValueStore';
import { dataOf, keyOf, type NotificationData } from './notificationData';
import { tapOnRestart } from './restart';

/**
 * The Android channel of all notifications. `app.json` names the same one as `defaultChannel`, for messages that
 * arrive while the app is closed.
 */
const CHANNEL = { id: 'tevrin', name: 'TEVRIN' };

/**
 * Where the phone keeps which notification started the app last. Android names it again when the user comes back after
 * the system has closed the app.
 */
const LAST_LAUNCH = 'lastLaunchNotification';

/** Part of the error on Android phones that come without Google's services. */
const NO_PUSH_SERVICE = 'MISSING_INSTANCEID_SERVICE';

const isGranted = (answer: Notifications.NotificationPermissionsStatus): boolean =>
  answer.granted || answer.ios?.status === Notifications.IosAuthorizationStatus.PROVISIONAL;

/** The push-notification service and the system's display of notifications. */
export const notifications = {
  isPermitted: async (): Promise<boolean> => isGranted(await Notifications.getPermissionsAsync()),
  requestPermission: async (): Promise<boolean> => isGranted(await Notifications.requestPermissionsAsync()),
  /** This phone's address at the push service; empty if the build or the phone has none. */
  async getToken(): Promise<string> {
    if (!isSetUp('Firebase')) return '';
    const token = await Notifications.getDevicePushTokenAsync().catch((error: unknown) => {
      if (String(error).includes(NO_PUSH_SERVICE)) return undefined;
      throw error;
    });
    if (!token) return '';
    // On iOS this is Apple's token. Firebase must have it before it gives its own, which the server needs.
    return deviceOS() === 'ios' ? getToken(getMessaging()) : String(token.data);
  },

  /** Removes those that the phone still shows. */
  dismissAll(): void {
    Notifications.dismissAllNotificationsAsync().catch(() => {});
  },

  /** Data of the notification whose tap started the app. */
  async getLaunchData(): Promise<NotificationData | null> {
    const tapped = (await tapOnRestart.take()) ?? Notifications.getLastNotificationResponse()?.notification;
    if (!tapped) return null;
    const key = keyOf(tapped);
    if ((await keyValueStore.get(LAST_LAUNCH)) === key) return null;
    await keyValueStore.set(LAST_LAUNCH, key);
    return dataOf(tapped);
  },
  /** Calls the listener for each tap from now on; `wasInFront` tells whether the app was in front. */
  onTap(listener: (data: NotificationData, wasInFront: boolean) => void): void {
    Notifications.addNotificationResponseReceivedListener((response) =>
      listener(dataOf(response.notification), AppState.currentState === 'active'),
    );
  },
  /** Messages that arrive while the app is in front are shown only if `shouldShow` says so. */
  async onMessage(shouldShow: (data: NotificationData) => boolean): Promise<void> {
    await Notifications.setNotificationChannelAsync(CHANNEL.id, {
      name: CHANNEL.name,
      importance: Notifications.AndroidImportance.DEFAULT,
    });
    Notifications.setNotificationHandler({
      handleNotification: async (notification) => {
        const isShown = shouldShow(dataOf(notification));
        return {
          shouldShowBanner: isShown,
          shouldShowList: isShown,
          shouldPlaySound: isShown,
          shouldSetBadge: false,
        };
      },
    });
  },
};
