/*
 * Stands in for push notifications in a browser. The app hands its callbacks to `onTap` and
 * `onMessage`, which keep them in two variables; `notificationEvents` then calls them as a phone
 * would.
 */
import type { NotificationData } from './notificationData';
import { recordCall } from './outsideCalls';
import { isRefused } from './refusedPermissions.web';

/**
 * Read once as the module loads, so the global has to be set before that.
 */
const LAUNCH_DATA = (globalThis as { tevrinLaunchNotification?: NotificationData }).tevrinLaunchNotification;

let tapped: (data: NotificationData, wasInFront: boolean) => void = () => {};
/**
 * Until `onMessage` is called, no message is shown.
 */
let shouldShow: (data: NotificationData) => boolean = () => false;

/** Browsers get no push notifications; journeys trigger them by `notificationEvents`. */
export const notifications = {
  isPermitted: async (): Promise<boolean> => !isRefused('notifications'),
  requestPermission: async (): Promise<boolean> => {
    recordCall('notifications', 'requestPermission');
    return true;
  },
  getToken: async (): Promise<string> => 'browser-push-token',
  dismissAll: (): void => recordCall('notifications', 'dismissAll'),
  getLaunchData: async (): Promise<NotificationData | null> => LAUNCH_DATA ?? null,
  onTap(listener: typeof tapped): void {
    // Holds one listener: a second call replaces the first.
    tapped = listener;
  },
  async onMessage(decide: typeof shouldShow): Promise<void> {
    shouldShow = decide;
  },
};

export const notificationEvents = {
  tap: (data: NotificationData, wasInFront = false) => tapped(data, wasInFront),
  message(data: NotificationData) {
    if (shouldShow(data)) recordCall('notifications', 'show', data);
  },
};
