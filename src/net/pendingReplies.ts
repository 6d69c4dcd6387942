import type { MessageID, ReplyEnvelope, UniqueID } from './envelope';
import { takesKey } from './routes';

/** Is told what happens to a request. */
export interface Waiter {
  /** The request went out, or must wait for another line: its time begins anew. */
  waitAnew(): void;
  answer(reply: ReplyEnvelope): void;
  fail(neverLeft: boolean): void;
}

interface UnsentRequest {
  text: string;
  lane: string;
  waiter?: Waiter;
}

/** Requests that have not gone out, the oldest first. */
let unsent: UnsentRequest[] = [];
/** Who awaits the next reply in a lane. */
const awaited = new Map<string, Waiter>();

const laneOf = ({ MID, UniqueID }: { MID: MessageID; UniqueID?: UniqueID }): string =>
  JSON.stringify([MID.app, MID.service, (takesKey(MID) && UniqueID) || null]);

/**
 * Pairs replies with requests. A reply doesn't name its request, only its lane: its service, and its `UniqueID` where
 * it has one. So a request whose reply is awaited has its lane to itself. One that nobody waits for holds no lane, as
 * its reply may never come; so a service whose reply is awaited anywhere must be asked by `ask()` everywhere.
 */
export const pendingReplies = {
  expect(text: string, waiter?: Waiter): void {
    unsent.push({ text, waiter, lane: laneOf(JSON.parse(text)) });
  },

  /** Returns the texts that may go out now, and counts them as sent. Within a lane the order is kept. */
  takeTurns(canSend: (text: string) => boolean): string[] {
    const leaving: string[] = [];
    const blocked = new Set<string>();
    unsent = unsent.filter(({ text, lane, waiter }) => {
      if (blocked.has(lane) || (waiter && awaited.has(lane)) || !canSend(text)) {
        blocked.add(lane);
        return true;
      }
      if (waiter) awaited.set(lane, waiter);
      waiter?.waitAnew();
      leaving.push(text);
      return false;
    });
    return leaving;
  },

  received(reply: ReplyEnvelope): void {
    const lane = laneOf(reply);
    awaited.get(lane)?.answer(reply);
    awaited.delete(lane);
  },

  isUnsent: (waiter: Waiter): boolean => unsent.some((request) => request.waiter === waiter),
  /** Ends a request that has not gone out. It never will. */
  takeBack(waiter: Waiter): void {
    unsent = unsent.filter((request) => request.waiter !== waiter);
    waiter.fail(true);
  },

  hasUnsent: (): boolean => unsent.length > 0,
  isReplyAwaited: (): boolean => awaited.size > 0,

  /** The requests that went out on the line can get no reply any more, and end as lost. */
  lineEnded(): void {
    const lost = [...awaited.values()];
    awaited.clear();
    for (const waiter of lost) waiter.fail(false);
  },
  /** What had not gone out waits for the next line. */
  waitForLine(): void {
    for (const { waiter } of unsent) waiter?.waitAnew();
  },
  /** Ends all requests that have not gone out as failed. They will never be sent. */
  queueDropped(): void {
    const dropped = unsent;
    unsent = [];
    for (const { waiter } of dropped) waiter?.fail(true);
  },
};
