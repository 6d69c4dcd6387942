import { now } from '@/platform/clock';
import { withoutEmpty } from '@/tools/lists';
import { frameText, type ReplyEnvelope, type ServerRequest, SUCCESS, type UniqueID } from './envelope';
import { expectWithin } from './expectWithin';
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
 * Sends a request once and brings back its own reply. It always ends: with `noConnection` when the line breaks after
 * sending, when the request can't go out and its lane stands still for 30 seconds, or when no reply comes within 30
 * seconds of sending. Time in which the phone slept doesn't count. `timeLimit` replaces both limits, `limitToLeave` the
 * first. A request that has ended is never sent later.
 */
export const ask = <Answer>(
  request: ServerRequest<Answer>,
  timeLimit = TIME_LIMIT,
  limitToLeave = timeLimit,
): Promise<Outcome<Answer>> =>
  new Promise((resolve) => {
    let stopWaiting: (() => void) | undefined;
    const end = (outcome: Outcome<Answer>) => {
      stopWaiting?.();
      resolve(outcome);
    };
    const waiter: Waiter = {
      moved(hasLeft) {
        stopWaiting?.();
        stopWaiting = expectWithin(hasLeft ? timeLimit : limitToLeave, () => WebSocketManager.giveUp(waiter));
      },
      answer: (reply) => end(outcomeOf(request, reply)),
      fail: (neverLeft) => end({ kind: 'noConnection', ...(neverLeft && { neverLeft }) }),
    };
    waiter.moved(false);
    WebSocketManager.sendMessage(frameText(withKey(request)), waiter);
  });
