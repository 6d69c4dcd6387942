import { now } from '@/platform/clock';
import { withoutEmpty } from '@/tools/lists';
import { frameText, type ReplyEnvelope, type ServerRequest, SUCCESS, type UniqueID } from './envelope';
import type { Waiter } from './pendingReplies';
import { takesKey } from './routes';
import { WebSocketManager } from './WebSocketManager';

/**
 * How a request ended. After `noConnection` the server may have acted on it, unless `neverLeft` is set. `mayStand`
 * marks a change that couldn't be looked up afterwards: the user is told that its result is unknown.
 */
export type Outcome<Answer> =
  | { kind: 'done'; value: Answer; reply: ReplyEnvelope<Answer> }
  | { kind: 'refused'; code: number; reply: ReplyEnvelope }
  | { kind: 'noConnection'; neverLeft?: boolean; mayStand?: boolean };

const TIME_LIMIT = 30_000;

let lastKey = 0;

/** The time in milliseconds, moved on where needed so that no two requests get the same. */
export const createUniqueID = (): number => {
  lastKey = Math.max(now(), lastKey + 1);
  return lastKey;
};

/** Gives the request a new `UniqueID` if its service takes one and the caller has set none. */
const withKey = <Answer>(request: ServerRequest<Answer>): ServerRequest<Answer> => {
  if (!takesKey(request.MID) || !('UniqueID' in request.fields) || request.fields.UniqueID) return request;
  const UniqueID: UniqueID = createUniqueID();
  return { ...request, fields: { ...request.fields, UniqueID } };
};

/**
 * What a successful reply says. Readings bring lists or records, never texts: an empty one stands for an empty list.
 */
const answerIn = <Answer>({ MID }: ServerRequest<Answer>, answer: unknown): Answer =>
  (answer === '' && /^(get|unread)/.test(MID.service) ? [] : withoutEmpty(answer)) as Answer;

const outcomeOf = <Answer>(request: ServerRequest<Answer>, reply: ReplyEnvelope): Outcome<Answer> => {
  if (reply.message?.resCode !== SUCCESS)
    return { kind: 'refused', code: Number(reply.message?.resCode), reply };
  const value = answerIn(request, reply.message.resMsg);
  return { kind: 'done', value, reply: reply as ReplyEnvelope<Answer> };
};

/**
 * Sends a request once and brings back its own reply. It always ends: with `noConnection` when no line can be had for 30
 * seconds, or when the line ends on which it went out. A reply that takes longer than 30 seconds ends the line. A
 * request that has ended is never sent later.
 */
export const ask = <Answer>(request: ServerRequest<Answer>): Promise<Outcome<Answer>> =>
  new Promise((resolve) => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const end = (outcome: Outcome<Answer>) => {
      clearTimeout(timer);
      resolve(outcome);
    };
    const waiter: Waiter = {
      waitAnew() {
        clearTimeout(timer);
        timer = setTimeout(() => WebSocketManager.timeIsUp(waiter), TIME_LIMIT);
      },
      answer: (reply) => end(outcomeOf(request, reply)),
      fail: (neverLeft) => end({ kind: 'noConnection', ...(neverLeft && { neverLeft }) }),
    };
    waiter.waitAnew();
    WebSocketManager.sendMessage(frameText(withKey(request)), waiter);
  });
