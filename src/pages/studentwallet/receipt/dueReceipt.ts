import { ask } from '@/net/ask';
import type { Id } from '@/net/envelope';
import type { Transaction, TransactionDetail, TransactionRequest } from '@/net/records';
import { requests } from '@/net/requests';
import { mapResult, type Result, rowsOf } from '@/net/results';
import { serverTime } from '@/platform/clock';
import { isTutor } from '@/session/role';
import { DAY } from '@/tools/durations';
import { toWholeNumber } from '@/tools/texts';

/** A deposit that the server has registered, and that still needs its receipt. */
export interface RegisteredDeposit {
  id: Id;
  /** True when it came too late for what it should pay: it goes into the wallet. */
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

/** True when a registered deposit has the same terms as the one that the user is making. */
const isSame = (known: TransactionDetail, deposit: TransactionRequest): boolean => {
  const { platform, Amount, scholarship, couponCode, CID, TID, Code, ReferralID, CaseDetail } = deposit;
  const terms: Partial<TransactionDetail> = {
    ...{ Platform: platform, Amount, Scholarship: toWholeNumber(scholarship), CouponCode: couponCode },
    ...{ CID, TID, Code, ReferralID, CaseDetail },
  };
  return JSON.stringify({ ...known, ...terms }) === JSON.stringify(known);
};

/** A top-up pays for nothing in particular, so after a day one of the same amount is another one. */
const mayBeThis = ({ CID, Code, CaseDetail }: TransactionRequest, { ApplyDate }: Transaction): boolean =>
  Boolean(CID || Code || CaseDetail) || serverTime() - ApplyDate < DAY;

/** Finds this deposit if the user has registered it before, on an earlier visit or by a request whose reply was lost. */
export const findDueReceipt = async (
  deposit: TransactionRequest,
): Promise<Result<RegisteredDeposit | null>> =>
  mapResult(await readHistory(), (rows) => {
    const due = rows
      .filter((row) => mayBeThis(deposit, row))
      .flatMap(({ ReceiptDue = [] }) => ReceiptDue)
      .find(({ Detail }) => isSame(Detail, deposit));
    return due ? { id: due.TransactionID } : null;
  });
