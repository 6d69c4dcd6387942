import type { Notification } from 'expo-notifications';

/** The data that a notification carries; all values are texts. */
export type NotificationData = Record<string, string | undefined>;

/**
 * The data that the server sent with a notification. On Android it is in `content.data`; on iOS only in
 * `trigger.payload`, beside the system's own part, `aps`.
 */
export const dataOf = ({ request: { content, trigger } }: Notification): NotificationData => {
  const message = trigger && 'payload' in trigger ? trigger.payload : undefined;
  const { aps, ...data } = { ...message, ...content.data };
  return data as NotificationData;
};

/** Tells notifications apart. A newer one can have the identifier of the one whose place it takes on the phone. */
export const keyOf = ({ request, date }: Notification): string => `${request.identifier} ${date}`;
