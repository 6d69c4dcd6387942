import type { MessageID, ReplyEnvelope, UniqueID } from './envelope';

/** Hears how a request ended. An empty one keeps the place of a request whose reply nobody waits for. */
export interface Waiter {
  answer?(reply: ReplyEnvelope): void;
  fail?(): void;
}

/** Requests that have not gone out yet, in the order they were made. */
let unsent: { text: string; waiter: Waiter }[] = [];

/** Texts still in the queue that nobody waits for any more. */
let withdrawn: string[] = [];

/** Requests on the line, by service and key, in the order they went out. */
const onTheLine = new Map<string, Waiter[]>();

const laneOf = ({ MID, UniqueID }: { MID: MessageID; UniqueID?: UniqueID }): string =>
  JSON.stringify([MID.app, MID.service, UniqueID]);

/**
 * Pairs replies with requests. Most replies carry no key, so those of one service belong to its requests in the
 * order sent; a reply with a `UniqueID` belongs to the request that sent it.
 */
export const pendingReplies = {
  expect(text: string, waiter: Waiter): void {
    unsent.push({ text, waiter });
  },
  /** A request went out: from now on a reply can come for it. */
  sent(text: string): void {
    const request = unsent.find((candidate) => candidate.text === text);
    if (!request) return;
    unsent = unsent.filter((candidate) => candidate !== request);
    const lane = laneOf(JSON.parse(text));
    onTheLine.set(lane, [...(onTheLine.get(lane) ?? []), request.waiter]);
  },
  received(reply: ReplyEnvelope): void {
    const lane = laneOf(reply);
    const [first, ...others] = onTheLine.get(lane) ?? [];
    if (others.length) onTheLine.set(lane, others);
    else onTheLine.delete(lane);
    first?.answer?.(reply);
  },
  /** The queue was dropped, and with it the requests that waited there. */
  queueDropped(): void {
    const dropped = unsent;
    unsent = [];
    withdrawn = [];
    for (const { waiter } of dropped) waiter.fail?.();
  },
  /** The line broke: no reply can come any more for what was on it. */
  lineDropped(): void {
    const lost = [...onTheLine.values()].flat();
    onTheLine.clear();
    for (const waiter of lost) waiter.fail?.();
  },
  /** Gives up a request that has not gone out yet, so that it never will; false when it is on the line. */
  withdraw(waiter: Waiter): boolean {
    const request = unsent.find((candidate) => candidate.waiter === waiter);
    if (!request) return false;
    unsent = unsent.filter((candidate) => candidate !== request);
    withdrawn.push(request.text);
    return true;
  },
  isWanted(text: string): boolean {
    const index = withdrawn.indexOf(text);
    if (index >= 0) withdrawn.splice(index, 1);
    return index < 0;
  },
};
