import { loadOwnTransactions } from '@/marketplace/account/ownTransactions';
import { hasTerms, isSamePayment, isWaitingTopUp } from '@/marketplace/money/deposits';
import type { Id } from '@/net/envelope';
import type { ReceiptDue, Transaction, TransactionDetail, TransactionRequest } from '@/net/records';
import { mapResult, type Result } from '@/net/results';
import { serverTime } from '@/platform/clock';
import { DAY } from '@/tools/durations';
import { toWholeNumber } from '@/tools/texts';
import { unsentReceipts } from './unsentReceipts';

/** A deposit that the server has registered, and that still needs its receipt. */
export interface RegisteredDeposit {
  id: Id;
  /** True when it came too late for what it should pay: it goes into the wallet. */
  isOnlyDeposit?: boolean;
}

export const asRegistered = ({ TransactionID, isOnlyDeposit }: ReceiptDue): RegisteredDeposit => ({
  id: TransactionID,
  isOnlyDeposit,
});

export const termsOf = (deposit: TransactionRequest): Partial<TransactionDetail> => {
  const { platform, Amount, scholarship, couponCode, CID, TID, Code, ReferralID, CaseDetail } = deposit;
  return {
    ...{ Platform: platform, Amount, Scholarship: toWholeNumber(scholarship), CouponCode: couponCode },
    ...{ CID, TID, Code, ReferralID, CaseDetail },
  };
};

/** Whether a deposit pays for nothing in particular. */
export const isTopUp = ({ CID, Code, CaseDetail }: TransactionRequest): boolean =>
  !(CID || Code || CaseDetail);

/** What earlier visits to the page, or a request whose reply was lost, have left of a deposit. */
export interface EarlierDeposit {
  /** This very deposit. Only its receipt is missing. */
  due?: RegisteredDeposit;
  /** True also if it was registered for other lesson times. It must then be registered again, and keeps its id. */
  isReceiptDue: boolean;
  /** A top-up of the same amount waits. Its receipt may be there, although the user has read that the upload failed. */
  isTopUpWaiting: boolean;
}

/** After a day, a top-up of the same amount is another one. */
export const findEarlier = async (deposit: TransactionRequest): Promise<Result<EarlierDeposit>> => {
  const history = await loadOwnTransactions();
  const unsent = history.kind === 'done' ? await unsentReceipts.among(history.value) : [];
  return mapResult(history, (all) => {
    const rows = isTopUp(deposit) ? all.filter(({ ApplyDate }) => serverTime() - ApplyDate < DAY) : all;
    const terms = termsOf(deposit);
    const told = rows.flatMap(({ ReceiptDue = [] }) => ReceiptDue);
    const known = [...told.map((due) => ({ ...asRegistered(due), terms: due.Detail })), ...unsent].filter(
      (one) => isSamePayment(one.terms, terms),
    );
    const isSameTopUp = (row: Transaction) =>
      isWaitingTopUp(row, serverTime()) && row.Platform === deposit.platform && row.Amount === deposit.Amount;
    // Of one whose receipt is missing, `isReceiptDue` tells already.
    const isTopUpWaiting = known.length === 0 && isTopUp(deposit) && rows.some(isSameTopUp);
    return {
      due: known.find((one) => hasTerms(one.terms, terms)),
      isReceiptDue: known.length > 0,
      isTopUpWaiting,
    };
  });
};
