import { type NotificationTaskPayload, registerTaskAsync } from 'expo-notifications';
import { defineTask } from 'expo-task-manager';
import type { NotificationData } from './notificationData';

const TASK = 'background-messages';

/**
 * Hands over the data of messages that arrive while the app is in the background or not running. The system may
 * load the app for such a message alone and draw no page, so this has to be called while the app is loaded.
 */
export const onBackgroundMessage = (listener: (data: NotificationData) => void): void => {
  defineTask<NotificationTaskPayload>(TASK, async ({ data }) => {
    if (data && 'data' in data) listener(data.data as NotificationData);
  });
};

/** Asks the system for such messages. It remembers that from one start to the next. */
export const receiveBackgroundMessages = (): void => {
  registerTaskAsync(TASK).catch(() => {});
};
