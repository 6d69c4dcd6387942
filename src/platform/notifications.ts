import * as Notifications from 'expo-notifications';

/** The data that a notification carries; all values are texts. */
export type NotificationData = Record<string, string | undefined>;

const PERMITTED = (answer: Notifications.NotificationPermissionsStatus): boolean =>
  answer.granted || answer.ios?.status === Notifications.IosAuthorizationStatus.PROVISIONAL;

/** The push-notification service and the display of local notifications. */
export const notifications = {
  isPermitted: async (): Promise<boolean> => PERMITTED(await Notifications.getPermissionsAsync()),
  requestPermission: async (): Promise<boolean> => PERMITTED(await Notifications.requestPermissionsAsync()),
  getToken: async (): Promise<string> => String((await Notifications.getDevicePushTokenAsync()).data),
};
