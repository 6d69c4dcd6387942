import { now } from '@/platform/clock';
import { withoutEmpty } from '@/tools/lists';
import { frameText, type ReplyEnvelope, type ServerRequest, type UniqueID } from './envelope';
import type { Waiter } from './pendingReplies';
import { takesKey } from './routes';
import { WebSocketManager } from './WebSocketManager';

/**
 * How a request ended. After `noConnection` the server may have acted on it, unless it `neverLeft`. A change that
 * `mayStand` was also looked for, in vain, or can't be: its user is told that nobody knows.
 */
export type Outcome<Answer> =
  | { kind: 'done'; value: Answer; reply: ReplyEnvelope<Answer> }
  | { kind: 'refused'; code: number; reply: ReplyEnvelope }
  | { kind: 'noConnection'; neverLeft?: boolean; mayStand?: boolean };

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
  if (!takesKey(request.MID) || !('UniqueID' in request.fields) || request.fields.UniqueID) return request;
  const UniqueID: UniqueID = createUniqueID();
  return { ...request, fields: { ...request.fields, UniqueID } };
};

const outcomeOf = <Answer>(reply: ReplyEnvelope): Outcome<Answer> =>
  reply.message?.resCode === SUCCESS
    ? {
        kind: 'done',
        value: withoutEmpty(reply.message.resMsg as Answer),
        reply: reply as ReplyEnvelope<Answer>,
      }
    : { kind: 'refused', code: Number(reply.message?.resCode), reply };

/**
 * Sends a request and brings back its own reply. It always ends: with `noConnection` when the line breaks under it,
 * when it can't go out and its lane stands still for 30 seconds, or when 30 more bring no reply. It never sends
 * anything twice, and nothing once it has ended. With a time limit of its own it ends sooner.
 */
export const ask = <Answer>(
  request: ServerRequest<Answer>,
  timeLimit = TIME_LIMIT,
  limitToLeave = timeLimit,
): Promise<Outcome<Answer>> =>
  new Promise((resolve) => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const end = (outcome: Outcome<Answer>) => {
      clearTimeout(timer);
      resolve(outcome);
    };
    const waiter: Waiter = {
      moved(hasLeft) {
        clearTimeout(timer);
        timer = setTimeout(() => WebSocketManager.giveUp(waiter), hasLeft ? timeLimit : limitToLeave);
      },
      answer: (reply) => end(outcomeOf(reply)),
      fail: (neverLeft) => end({ kind: 'noConnection', ...(neverLeft && { neverLeft }) }),
    };
    waiter.moved(false);
    WebSocketManager.sendMessage(frameText(withKey(request)), waiter);
  });
