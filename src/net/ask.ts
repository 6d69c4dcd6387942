import { now } from '@/platform/clock';
import {
  frameText,
  type ReplyEnvelope,
  type RoutedService,
  type ServerRequest,
  type UniqueID,
} from './envelope';
import { pendingReplies, type Waiter } from './pendingReplies';
import { routes } from './routes';
import { WebSocketManager } from './WebSocketManager';

/** How a request ended. `noConnection` also means that nobody knows whether the server acted on it. */
export type Outcome<Answer> =
  | { kind: 'done'; value: Answer; reply: ReplyEnvelope<Answer> }
  | { kind: 'refused'; code: number; reply: ReplyEnvelope }
  | { kind: 'noConnection' };

const SUCCESS = 1;
const TIME_LIMIT = 30_000;

let lastKey = 0;

/** A time in milliseconds that no other request carries. */
export const createUniqueID = (): number => {
  lastKey = Math.max(now(), lastKey + 1);
  return lastKey;
};

/** Where the service takes a key, the request gets one of its own; no other field is ever added. */
const withKey = <Answer>(request: ServerRequest<Answer>): ServerRequest<Answer> => {
  const route = routes[`${request.MID.app}/${request.MID.service}` as RoutedService];
  const takesKey = route && 'keyed' in route && 'UniqueID' in request.fields;
  if (!takesKey || request.fields.UniqueID) return request;
  const UniqueID: UniqueID = createUniqueID();
  return { ...request, fields: { ...request.fields, UniqueID } };
};

const outcomeOf = <Answer>(reply: ReplyEnvelope): Outcome<Answer> =>
  reply.message?.resCode === SUCCESS
    ? { kind: 'done', value: reply.message.resMsg as Answer, reply: reply as ReplyEnvelope<Answer> }
    : { kind: 'refused', code: Number(reply.message?.resCode), reply };

/**
 * Sends a request and brings back its own reply. It always ends: when the line breaks, or after 30 seconds, with
 * `noConnection`. It never sends anything twice.
 */
export const ask = <Answer>(
  request: ServerRequest<Answer>,
  timeLimit = TIME_LIMIT,
): Promise<Outcome<Answer>> =>
  new Promise((resolve) => {
    const end = (outcome: Outcome<Answer>) => {
      clearTimeout(timer);
      resolve(outcome);
    };
    const fail = () => end({ kind: 'noConnection' });
    const waiter: Waiter = { answer: (reply) => end(outcomeOf(reply)), fail };
    const timer = setTimeout(() => {
      if (!pendingReplies.withdraw(waiter)) WebSocketManager.dropLine();
      fail();
    }, timeLimit);
    WebSocketManager.sendMessage(frameText(withKey(request)), waiter);
  });
