import { ask } from '@/net/ask';
import { type Transaction, TransactionStatus } from '@/net/records';
import { requests } from '@/net/requests';
import { mapResult, type Result, rowsOf } from '@/net/results';
import { isTutor } from '@/session/role';

/** The latest transactions of the user's wallet. */
export const loadOwnTransactions = async (): Promise<Result<Transaction[]>> =>
  isTutor()
    ? mapResult(rowsOf(await ask(requests.getTransactionHistory({}))), (entries) =>
        entries.map(({ Detail }) => Detail),
      )
    : mapResult(rowsOf(await ask(requests.getStudentTransactionHistory())), (entries) =>
        entries.map(({ TransactionStudent }) => TransactionStudent),
      );

/** True for a payment on the web that was begun and left: there is no receipt that staff could check. */
export const isLeftUnpaid = ({ Status, Platform }: Transaction): boolean =>
  Status === TransactionStatus.waiting && Platform === 'AliPayBusiness';
