import { type Transaction, type TransactionDetail, TransactionStatus } from '@/net/records';
import { serverTime } from '@/platform/clock';
import { ownValues } from '@/session/ownValues';
import { DAY, MINUTE } from '@/tools/durations';
import type { RegisteredDeposit } from './earlierDeposit';

const KEY = 'UNSENT_RECEIPTS';

export interface UnsentReceipt extends RegisteredDeposit {
  terms: Partial<TransactionDetail>;
}

type Kept = UnsentReceipt & { registeredAt: number };

const change = (edit: (kept: Kept[]) => Kept[]): Promise<void> =>
  ownValues.change<Kept[]>(KEY, (kept) =>
    edit((kept ?? []).filter(({ registeredAt }) => serverTime() - registeredAt < DAY)),
  );

/**
 * Whether a row of the history shows this deposit as waiting for its approval. Rows have no id, and another deposit may
 * have the same terms, so the time tells them apart.
 */
const isOf =
  ({ terms, registeredAt }: Kept) =>
  ({ Status, Platform, Amount, ApplyDate }: Transaction): boolean =>
    Status === TransactionStatus.waiting &&
    Platform === terms.Platform &&
    Amount === terms.Amount &&
    Math.abs(ApplyDate - registeredAt) < MINUTE;

/** The deposits of the last day that were registered on this phone, and whose receipt seems not to have arrived. */
export const unsentReceipts = {
  keep: (receipt: UnsentReceipt) => change((kept) => [...kept, { ...receipt, registeredAt: serverTime() }]),
  forget: (id: RegisteredDeposit['id']) => change((kept) => kept.filter((receipt) => receipt.id !== id)),
  /** Those that still wait for their approval. */
  async among(history: readonly Transaction[]): Promise<UnsentReceipt[]> {
    const kept = (await ownValues.get<Kept[]>(KEY)) ?? [];
    return kept.filter((one) => history.some(isOf(one)));
  },
};
