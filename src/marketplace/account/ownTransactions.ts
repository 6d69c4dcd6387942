import { ask } from '@/net/ask';
import { type Transaction, TransactionStatus } from '@/net/records';
import { requests } from '@/net/requests';
import { done, mapResult, type Result, rowsOf } from '@/net/results';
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

const INCOME = ['DP', 'RF', 'CRF'];

const isOnItsWay = (row: Transaction): boolean =>
  row.Status === TransactionStatus.waiting && INCOME.includes(row.Action) && !isLeftUnpaid(row);

const sumOf = (rows: { Amount: number }[]): number => rows.reduce((sum, { Amount }) => sum + Amount, 0);

/** The money that staff have still to check or pay out: deposits, refunds and salaries. */
export const loadMoneyOnItsWay = async (): Promise<Result<number>> => {
  const transactions = await loadOwnTransactions();
  if (transactions.kind !== 'done') return transactions;
  const salaries = isTutor() ? rowsOf(await ask(requests.getBankAccountSalaryRecord())) : done([]);
  return mapResult(salaries, (records) => {
    const waiting = records
      .map(({ SalaryDetail }) => SalaryDetail)
      .filter(({ Status }) => Status === TransactionStatus.waiting);
    return sumOf(transactions.value.filter(isOnItsWay)) + sumOf(waiting);
  });
};
