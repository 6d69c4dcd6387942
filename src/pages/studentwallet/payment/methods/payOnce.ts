import { isMatched } from '@/marketplace/case/caseRules';
import { hasSomethingUnpaid, isPaidFor, registrationOf } from '@/marketplace/course/registration';
import { ask } from '@/net/ask';
import { askChecked, lookForChange, UNPROVEN } from '@/net/askChecked';
import { askAfterLoss } from '@/net/askRepeatable';
import type { Id, ServerRequest } from '@/net/envelope';
import { CaseStatus, type StudentTransaction } from '@/net/records';
import { requests } from '@/net/requests';
import { done, isReplyLost, mapResult, type Result, rowsOf } from '@/net/results';
import { startWatch } from '@/platform/clock';
import { whyNotFree } from './obstacles';
import { bookingOf, depositOf, type Order, paidForOf } from './order';
import { chargesSince, showsAttempt, traceOfWebPayment } from './ownPayment';

/** A deposit that the server has registered, and that the student now pays on the web. */
export interface WebPayment {
  order: Order;
  transactionID: Id;
  /** By the server's clock. */
  registeredAt: number;
}

export const deposit = (...what: Parameters<typeof depositOf>) =>
  ask(requests.addTransactionRecord(depositOf(...what)));

/** When the watch was started, by the server's clock. */
const byServerClock = async (age: () => number) =>
  mapResult(await askAfterLoss(requests.getServerTime()), (answer) => answer.serverTime - age());

/** The rows of a reply; undefined when they can't be loaded. */
const rowsAfterLoss = async <Row>(request: ServerRequest<Row[]>): Promise<Row[] | undefined> => {
  const found = rowsOf(await askAfterLoss(request));
  return found.kind === 'done' ? found.value : undefined;
};

/** The transactions for the order's case, or all of them: a booking has no case before it is paid, a course never. */
const historyOf = async ({ kind, caseDetail }: Order) => {
  const { CID, TID } = paidForOf(caseDetail);
  const entries = await rowsAfterLoss(
    requests.getStudentTransactionHistory(kind === 'usual' ? { CID, TID } : {}),
  );
  return entries?.flatMap(({ TransactionStudent }) => TransactionStudent ?? []);
};

/** Whether the student has what the order is for; undefined when unknown. Only its charge names a booking's case. */
const isBought = async (
  { kind, caseDetail }: Order,
  charges: StudentTransaction[],
): Promise<boolean | undefined> => {
  const { CID, TID, Code } = paidForOf(caseDetail);
  if (Code) {
    const courses = await rowsAfterLoss(requests.getTutorCourseDetail({ Code, dataField: ['StudentInfo'] }));
    return courses?.some((course) => isPaidFor(course) && !hasSomethingUnpaid(course));
  }
  if (kind === 'usual') return (await rowsAfterLoss(requests.getMatchCase({ CID, TID })))?.some(isMatched);
  const [first] = caseDetail.LessonDateTime ?? [];
  const rooms = await rowsAfterLoss(requests.getMatchCaseID(charges.flatMap((charge) => charge.CID ?? [])));
  return rooms?.some(
    (room) => isMatched(room) && room.LessonDateTime?.some(({ Time }) => Time === first?.Time),
  );
};

/**
 * Sends a payment whose money moves at once. After a lost reply, it counts as paid if the history shows this payment
 * and the student has what it was for. Otherwise it may still be under way, so it is never sent again.
 */
export const payOnce = async (...what: Parameters<typeof depositOf>): Promise<Result<unknown>> => {
  const [order, platform] = what;
  const age = startWatch();
  const outcome = await deposit(...what);
  if (!isReplyLost(outcome)) return outcome;
  const isPaid = await lookForChange<boolean>(async () => {
    const [history, clock] = await Promise.all([historyOf(order), byServerClock(age)]);
    if (clock.kind !== 'done' || !history) return UNPROVEN;
    const sentAt = clock.value;
    if (!showsAttempt(history, { platform, amount: order.amount, sentAt })) return done(false);
    const hasBought = await isBought(order, chargesSince(history, sentAt));
    return hasBought === undefined ? UNPROVEN : done(hasBought);
  }, Boolean);
  return isPaid.kind === 'done' && isPaid.value ? done(undefined) : outcome;
};

/**
 * Whether the money of a web payment has arrived. After a lost reply, it asks again but trusts only a yes: a refusal
 * may mean that the first check has settled the payment already.
 */
const hasWebPaymentCome = (order: Order, transactionID: Id): Promise<Result<unknown>> => {
  const check = requests.checkInstantTransaction({ transactionID, CaseDetail: bookingOf(order) });
  return askChecked(check, check, () => true);
};

/** Whether an order can't be paid any more, since its time is over or another payment has taken its place. */
const isGone = async (order: Order): Promise<boolean> => {
  const { CID, TID, Code } = paidForOf(order.caseDetail);
  if (Code) {
    const courses = await rowsAfterLoss(requests.getTutorCourseDetail({ Code, dataField: ['StudentInfo'] }));
    return courses?.some((course) => !registrationOf(course)) ?? false;
  }
  if (order.kind === 'premium') {
    const obstacle = await whyNotFree(order.caseDetail);
    if (obstacle.kind !== 'done' || !obstacle.value) return false;
    const history = await historyOf(order);
    return history !== undefined && (await isBought(order, chargesSince(history, 0))) === false;
  }
  const [room] = (await rowsAfterLoss(requests.getMatchCase({ CID, TID }))) ?? [];
  return room !== undefined && room.Status !== CaseStatus.awaitingPayment && !isMatched(room);
};

/**
 * What became of the money of a web payment. What was ordered may have been paid by another phone a moment before, so
 * it is "unclear" until the records show it.
 */
export type UseOfMoney = 'bought' | 'inWallet' | 'unclear';

const readUse = async (order: Order, registeredAt: number): Promise<UseOfMoney> => {
  const trace = traceOfWebPayment((await historyOf(order)) ?? [], registeredAt);
  if (trace?.charges.length && (await isBought(order, trace.charges))) return 'bought';
  const isExtra = trace?.isSecond && trace.charges.length === 0;
  return isExtra || (await isGone(order)) ? 'inWallet' : 'unclear';
};

/** Checks whether the money of a web payment has come, and what became of it. */
export const checkWebPayment = async ({
  order,
  transactionID,
  registeredAt,
}: WebPayment): Promise<Result<UseOfMoney>> => {
  const outcome = await hasWebPaymentCome(order, transactionID);
  if (outcome.kind !== 'done') return outcome;
  const read = async () => done(await readUse(order, registeredAt));
  return lookForChange<UseOfMoney>(read, (use) => use === 'bought');
};

/**
 * Checks a web payment of an earlier start of the app. The server may refuse to check it again if the first check has
 * settled it and only the answer didn't arrive; the records then show what it has bought.
 */
export const checkLeftPayment = async (payment: WebPayment): Promise<Result<UseOfMoney>> => {
  const outcome = await checkWebPayment(payment);
  if (outcome.kind !== 'refused') return outcome;
  const use = await readUse(payment.order, payment.registeredAt);
  return use === 'bought' ? done(use) : outcome;
};
