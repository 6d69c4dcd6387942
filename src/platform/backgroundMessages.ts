import { type NotificationTaskPayload, registerTaskAsync } from 'expo-notifications';
import { defineTask } from 'expo-task-manager';
import type { NotificationData } from './notificationData';

const TASK = 'background-messages';

/**
 * Calls the listener with messages that arrive while the app is in the background or closed. The system may load the
 * app for a message without drawing a page, so call this while the app's modules load.
 */
export const onBackgroundMessage = (listener: (data: NotificationData) => void): void => {
  defineTask<NotificationTaskPayload>(TASK, async ({ data }) => {
    if (data && 'data' in data) listener(data.data as NotificationData);
  });
};

/** Asks the system to deliver such messages. It remembers that after a restart. */
export const receiveBackgroundMessages = (): void => {
  registerTaskAsync(TASK).catch(() => {});
};
