import type { Notification } from 'expo-notifications';

/** The data that a notification carries; all values are texts. */
export type NotificationData = Record<string, string | undefined>;

/**
 * Data as the server sent it. Android tells it with the content; iOS only with the trigger, as the whole message
 * with the data beside the system's own part.
 */
export const dataOf = ({ request: { content, trigger } }: Notification): NotificationData => {
  const message = trigger && 'payload' in trigger ? trigger.payload : undefined;
  const { aps, ...data } = { ...message, ...content.data };
  return data as NotificationData;
};
