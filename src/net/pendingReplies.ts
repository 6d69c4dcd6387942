import type { MessageID, ReplyEnvelope, UniqueID } from './envelope';
import { takesKey } from './routes';

/** Is told what happens to a request. */
export interface Waiter {
  /**
   * `hasLeft` is true when the request went out. Else it has only moved up, as one in front of it was answered or
   * lost.
   */
  moved(hasLeft: boolean): void;
  answer(reply: ReplyEnvelope): void;
  fail(neverLeft: boolean): void;
}

interface UnsentRequest {
  text: string;
  lane: string;
  waiter?: Waiter;
}

/** The replies still to come in one lane: a single one that somebody waits for, or any number that nobody waits for. */
interface Debt {
  count: number;
  waiter?: Waiter;
  /** The replies count as lost, though they may still come. */
  isOverdue: boolean;
  timer?: ReturnType<typeof setTimeout>;
}

/** How long a request waits in its lane for a reply that nobody reads. */
const PATIENCE = 10_000;

/** Requests that have not gone out, the oldest first. */
let unsent: UnsentRequest[] = [];
const debts = new Map<string, Debt>();
let onOverdue = () => {};

const laneOf = ({ MID, UniqueID }: { MID: MessageID; UniqueID?: UniqueID }): string =>
  JSON.stringify([MID.app, MID.service, (takesKey(MID) && UniqueID) || null]);

const fitsInLane = ({ lane, waiter }: UnsentRequest): boolean => {
  const debt = debts.get(lane);
  return !debt || (!debt.waiter && !waiter);
};

const openDebt = (waiter?: Waiter): Debt => {
  const debt: Debt = { count: 0, waiter, isOverdue: false };
  if (waiter) return debt;
  debt.timer = setTimeout(() => {
    debt.isOverdue = true;
    onOverdue();
  }, PATIENCE);
  return debt;
};

const failAll = (requests: { waiter?: Waiter }[], neverLeft: boolean): void => {
  for (const { waiter } of requests) waiter?.fail(neverLeft);
};

/**
 * Pairs replies with requests. A reply doesn't name its request, only its lane: its service, and its `UniqueID` where
 * it has one. So a request whose reply is awaited has its lane to itself, and a late reply can't be taken for
 * another's.
 */
export const pendingReplies = {
  expect(text: string, waiter?: Waiter): void {
    unsent.push({ text, waiter, lane: laneOf(JSON.parse(text)) });
  },

  /** Returns the texts that may go out now, and counts them as sent. Within a lane the order is kept. */
  takeTurns(canSend: (text: string) => boolean): string[] {
    const leaving: string[] = [];
    const blocked = new Set<string>();
    unsent = unsent.filter((request) => {
      const { text, lane, waiter } = request;
      if (blocked.has(lane) || !fitsInLane(request) || !canSend(text)) {
        blocked.add(lane);
        return true;
      }
      const debt = debts.get(lane) ?? openDebt(waiter);
      debt.count += 1;
      debts.set(lane, debt);
      leaving.push(text);
      waiter?.moved(true);
      return false;
    });
    return leaving;
  },

  received(reply: ReplyEnvelope): void {
    const lane = laneOf(reply);
    const debt = debts.get(lane);
    if (!debt) return;
    debt.count -= 1;
    if (debt.count > 0) return;
    clearTimeout(debt.timer);
    debts.delete(lane);
    debt.waiter?.answer(reply);
    for (const request of unsent) if (request.lane === lane) request.waiter?.moved(false);
  },

  /** Ends a request as failed. If it has not gone out yet, it never will. */
  giveUp(waiter: Waiter): void {
    waiter.fail(unsent.some((request) => request.waiter === waiter));
    unsent = unsent.filter((request) => request.waiter !== waiter);
    const debt = [...debts.values()].find((candidate) => candidate.waiter === waiter);
    if (debt) Object.assign(debt, { waiter: undefined, isOverdue: true });
  },

  hasUnsent: (): boolean => unsent.length > 0,
  /** True if somebody waits for the reply to a request that has not gone out. */
  isUnsentAwaited: (): boolean => unsent.some(({ waiter }) => waiter),
  /** True if somebody waits for the reply to a request that has gone out, or to one for such a service. */
  isReplyAwaited: (service = /./): boolean =>
    [...debts].some(([lane, { waiter }]) => waiter && service.test(lane)),
  /** Requests that wait behind a lost reply. They can only be sent on a new line. */
  stuck: (): string[] =>
    unsent.filter(({ lane, waiter }) => waiter && debts.get(lane)?.isOverdue).map(({ text }) => text),
  onOverdue(listener: () => void): void {
    onOverdue = listener;
  },

  /** Ends all requests that have not gone out as failed. They will never be sent. */
  queueDropped(): void {
    const dropped = unsent;
    unsent = [];
    failAll(dropped, true);
  },
  /** The line broke: the requests that went out on it can get no reply any more, and end as failed. */
  lineDropped(): void {
    const lost = [...debts.values()];
    for (const { lane, waiter } of unsent) if (debts.has(lane)) waiter?.moved(false);
    debts.clear();
    for (const { timer } of lost) clearTimeout(timer);
    failAll(lost, false);
  },
};
