import * as Notifications from 'expo-notifications';
import * as TaskManager from 'expo-task-manager';
import type { NotificationData } from './notifications';

const TASK = 'background-messages';

/** Hands over the data of messages that arrive while the app is in the background or not running. */
export const onBackgroundMessage = (listener: (data: NotificationData) => void): void => {
  TaskManager.defineTask<Notifications.NotificationTaskPayload>(TASK, async ({ data }) => {
    if (data && 'data' in data) listener(data.data as NotificationData);
  });
  Notifications.registerTaskAsync(TASK).catch(() => {});
};
