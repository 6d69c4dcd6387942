import { isMatched } from '@/marketplace/case/caseRules';
import { hasSomethingUnpaid, isPaidFor, registrationOf } from '@/marketplace/course/registration';
import { ask } from '@/net/ask';
import { askChecked, UNPROVEN } from '@/net/askChecked';
import { askAfterLoss } from '@/net/askRepeatable';
import { lookForChange, lookForObjection } from '@/net/askUntil';
import type { Id, ServerRequest } from '@/net/envelope';
import { CaseStatus, type StudentTransaction } from '@/net/records';
import { requests } from '@/net/requests';
import { done, isReplyLost, mapResult, type Result, rowsOf } from '@/net/results';
import { startWatch } from '@/platform/clock';
import { whyNotFree } from './obstacles';
import { bookingOf, depositOf, type Order, paidForOf } from './order';
import { chargesSince, isPaidTwice, showsAttempt } from './ownPayment';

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

/**
 * True if the records show that a web payment came too late, or after another one, so that it lies in the wallet. They
 * may not know of the payment yet: what still waits to be paid is no such sign.
 */
const isInWallet = async (order: Order): Promise<boolean> => {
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
  if (!room || room.Status === CaseStatus.awaitingPayment) return false;
  return !isMatched(room) || isPaidTwice((await historyOf(order)) ?? [], 'AliPayBusiness');
};

/** True when a web payment has come; false when it has, but went into the wallet. */
export const checkWebPayment = async (order: Order, transactionID: Id): Promise<Result<boolean>> => {
  const outcome = await hasWebPaymentCome(order, transactionID);
  if (outcome.kind !== 'done') return outcome;
  return mapResult(await lookForObjection(async () => done(await isInWallet(order))), (isKept) => !isKept);
};
