import { type StudentTransaction, type TransactionPlatform, TransactionStatus } from '@/net/records';
import { MINUTE } from '@/tools/durations';

/** A payment by card or from the wallet that got no reply. */
export interface Attempt {
  platform: TransactionPlatform;
  amount: number;
  /** By the server's clock. */
  sentAt: number;
}

/** A deposit and the charge that it pays for lie no further apart than this. */
const SETTLING_TIME = MINUTE;

const settledSince = (history: readonly StudentTransaction[], time: number) =>
  history.filter(
    ({ Status, LastUpdate, ApplyDate }) =>
      Status === TransactionStatus.done && (LastUpdate ?? ApplyDate) >= time,
  );

export const chargesSince = (history: readonly StudentTransaction[], time: number) =>
  settledSince(history, time).filter(({ Action }) => Action === 'CM' || Action === 'CR');

const depositsSince = (history: readonly StudentTransaction[], time: number) =>
  settledSince(history, time).filter(({ Action, Platform }) => Action === 'DP' && Platform !== 'Scholarship');

/**
 * Whether the history shows this payment. A payment by card leaves a deposit. A payment from the wallet leaves only a
 * charge. When staff approve a receipt, that leaves a charge with a deposit, so such a charge proves nothing.
 */
export const showsAttempt = (
  history: readonly StudentTransaction[],
  { platform, amount, sentAt }: Attempt,
): boolean =>
  platform === 'Scholarship'
    ? chargesSince(history, sentAt).length > 0 && depositsSince(history, sentAt - SETTLING_TIME).length === 0
    : depositsSince(history, sentAt).some((row) => row.Platform === platform && row.Amount === amount);

/**
 * What the history shows of a payment on the web that was registered at about this time: the charges that followed it,
 * and whether another payment came before it was settled. Undefined as long as it isn't shown as settled.
 */
export const traceOfWebPayment = (history: readonly StudentTransaction[], registeredAt: number) => {
  const distance = ({ ApplyDate }: StudentTransaction) => Math.abs(ApplyDate - registeredAt);
  const [own] = settledSince(history, 0)
    .filter(({ Action, Platform, ApplyDate }) => {
      const isOnWeb = Action === 'DP' && Platform === 'AliPayBusiness';
      return isOnWeb && ApplyDate >= registeredAt - SETTLING_TIME;
    })
    .sort((one, other) => distance(one) - distance(other));
  return (
    own && {
      charges: chargesSince(history, own.LastUpdate ?? own.ApplyDate),
      isSecond: depositsSince(history, own.ApplyDate).length > 1,
    }
  );
};
