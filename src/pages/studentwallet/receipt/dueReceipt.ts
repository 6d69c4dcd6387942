import { ask } from '@/net/ask';
import type { Id } from '@/net/envelope';
import type { Transaction, TransactionDetail, TransactionRequest } from '@/net/records';
import { requests } from '@/net/requests';
import { mapResult, type Result, rowsOf } from '@/net/results';
import { isTutor } from '@/session/role';
import { toWholeNumber } from '@/tools/texts';

/** A deposit that the server has registered, and whose receipt is still to come. */
export interface RegisteredDeposit {
  id: Id;
  /** It came too late for what it was to pay, and goes into the wallet. */
  isOnlyDeposit?: boolean;
}

const readHistory = async (): Promise<Result<Transaction[]>> =>
  isTutor()
    ? mapResult(rowsOf(await ask(requests.getTransactionHistory({}))), (entries) =>
        entries.map(({ Detail }) => Detail),
      )
    : mapResult(rowsOf(await ask(requests.getStudentTransactionHistory())), (entries) =>
        entries.map(({ TransactionStudent }) => TransactionStudent),
      );

/** Whether the terms of a new deposit would change nothing of one that is known. */
const isSame = (known: TransactionDetail, deposit: TransactionRequest): boolean => {
  const { platform, Amount, scholarship, couponCode, CID, TID, Code, ReferralID, CaseDetail } = deposit;
  const terms: Partial<TransactionDetail> = {
    ...{ Platform: platform, Amount, Scholarship: toWholeNumber(scholarship), CouponCode: couponCode },
    ...{ CID, TID, Code, ReferralID, CaseDetail },
  };
  return JSON.stringify({ ...known, ...terms }) === JSON.stringify(known);
};

/** This very deposit, if an earlier visit or a request whose reply was lost has registered it. */
export const findDueReceipt = async (
  deposit: TransactionRequest,
): Promise<Result<RegisteredDeposit | null>> =>
  mapResult(await readHistory(), (rows) => {
    const due = rows
      .flatMap(({ ReceiptDue = [] }) => ReceiptDue)
      .find(({ Detail }) => isSame(Detail, deposit));
    return due ? { id: due.TransactionID } : null;
  });
