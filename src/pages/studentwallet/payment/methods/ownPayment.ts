import type { StudentTransaction, TransactionPlatform } from '@/net/records';
import { MINUTE } from '@/tools/durations';

/** A payment by card or from the wallet whose reply was lost. */
export interface Attempt {
  platform: TransactionPlatform;
  amount: number;
  /** By the server's clock. */
  sentAt: number;
}

/** How long after its approval a deposit may still be buying what it was made for. */
const SETTLING_TIME = MINUTE;

const settledSince = (history: readonly StudentTransaction[], time: number) =>
  history.filter(({ Status, LastUpdate, ApplyDate }) => Status === 1 && (LastUpdate ?? ApplyDate) >= time);

export const chargesSince = (history: readonly StudentTransaction[], time: number) =>
  settledSince(history, time).filter(({ Action }) => Action === 'CM' || Action === 'CR');

const depositsSince = (history: readonly StudentTransaction[], time: number) =>
  settledSince(history, time).filter(({ Action, Platform }) => Action === 'DP' && Platform !== 'Scholarship');

/**
 * Whether the history shows this very payment. A card leaves a deposit of its own. The wallet leaves only a charge, and
 * so does a receipt when staff approve it: a charge that came with a deposit proves nothing.
 */
export const showsAttempt = (
  history: readonly StudentTransaction[],
  { platform, amount, sentAt }: Attempt,
): boolean =>
  platform === 'Scholarship'
    ? chargesSince(history, sentAt).length > 0 && depositsSince(history, sentAt - SETTLING_TIME).length === 0
    : depositsSince(history, sentAt).some((row) => row.Platform === platform && row.Amount === amount);
