import type { routes } from './routes';

export type AppName = 'sms' | 'account' | 'tutor' | 'wallet' | 'chat' | 'case' | 'student' | 'mq' | 'posts';

/** An id as records and callers hold it: the server takes numbers and their decimal texts alike. */
export type Id = number | string;

/** Ties a reply to its request. Keys compare by value and by type. */
export type UniqueID = number | string;

export interface MessageID {
  app: string;
  service: string;
}

/** One frame from the server: the reply to a request, or a push that nobody asked for. */
export interface ReplyEnvelope<Answer = unknown> {
  MID: MessageID;
  /** The answer to an activation mail holds a further message. */
  message: { resCode: number; resMsg: Answer; TransactionID?: Id; message?: { resCode?: number } };
  UniqueID?: UniqueID;
}

/**
 * A request ready to be sent; `Answer` is the `resMsg` of its successful reply.
 * The fields go out as they stand: an absent value is left out, null is sent, what is no number is sent as null.
 */
export interface ServerRequest<Answer = unknown> {
  MID: MessageID;
  fields: Record<string, unknown>;
  readonly answer?: Answer;
}

export type RoutedService = keyof typeof routes;

export const request = <Answer = unknown>(
  mid: `${AppName}/${string}`,
  fields: Record<string, unknown>,
): ServerRequest<Answer> => {
  const [app = '', service = ''] = mid.split('/');
  return { MID: { app, service }, fields };
};

export const frameText = ({ MID, fields }: ServerRequest): string => JSON.stringify({ MID, ...fields });
