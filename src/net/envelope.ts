import type { routes } from './routes';

export type AppName = 'sms' | 'account' | 'tutor' | 'wallet' | 'chat' | 'case' | 'student' | 'mq' | 'posts';

/** An id. The server accepts numbers and numeric texts alike. */
export type Id = number | string;

/** Ties a reply to its request. The number 5 and the text "5" are different keys. */
export type UniqueID = number | string;

export interface MessageID {
  app: string;
  service: string;
}

/** The `resCode` of a message that tells no failure. */
export const SUCCESS = 1;

/** A message from the server: the reply to a request, or a push. */
export interface ReplyEnvelope<Answer = unknown> {
  MID: MessageID;
  /** Only the reply to a request for an activation mail has this second `message` inside. */
  message: { resCode: number; resMsg: Answer; TransactionID?: Id; message?: { resCode?: number } };
  UniqueID?: UniqueID;
}

/**
 * A request ready to be sent; `Answer` is the `resMsg` of its successful reply. The fields go out as JSON: `undefined`
 * is left out, and `NaN` becomes null.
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
