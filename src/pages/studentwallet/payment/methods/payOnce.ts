import { isMatched } from '@/marketplace/case/caseRules';
import { hasSomethingUnpaid, isPaidFor } from '@/marketplace/course/registration';
import { ask } from '@/net/ask';
import { checkFailure } from '@/net/askChecked';
import { askAfterLoss } from '@/net/askRepeatable';
import type { Failure } from '@/net/failureText';
import type { MatchCaseRecord, StudentTransaction } from '@/net/records';
import { requests } from '@/net/requests';
import { allDone, isReplyLost, mapResult, type Result } from '@/net/results';
import { now } from '@/platform/clock';
import { depositOf, type Order, paidForOf } from './order';
import { chargesSince, showsAttempt } from './ownPayment';

export const deposit = (...what: Parameters<typeof depositOf>) =>
  ask(requests.addTransactionRecord(depositOf(...what)));

/** The phone's clock may be wrong, so only the moment's age is taken from it. */
const byServerClock = async (moment: number) =>
  mapResult(await askAfterLoss(requests.getServerTime()), ({ serverTime }) => serverTime - (now() - moment));

/** A booking has no case before it is paid, and a course never has one. */
const historyOf = async ({ kind, caseDetail }: Order) => {
  const { CID, TID } = paidForOf(caseDetail);
  const entries = await askAfterLoss(
    requests.getStudentTransactionHistory(kind === 'usual' ? { CID, TID } : {}),
  );
  return mapResult(entries, (rows) => rows.flatMap(({ TransactionStudent }) => TransactionStudent ?? []));
};

/** The failure, unless the student has what the order is for. Only its charge names the case of a booking. */
const checkBought = (
  lost: Failure,
  order: Order,
  charges: StudentTransaction[],
): Promise<Result<unknown>> => {
  const { CID, TID, Code } = paidForOf(order.caseDetail);
  if (Code)
    return checkFailure(
      lost,
      requests.getTutorCourseDetail({ Code, dataField: ['StudentInfo'] }),
      (courses) => courses.some((course) => isPaidFor(course) && !hasSomethingUnpaid(course)),
    );
  if (order.kind === 'usual')
    return checkFailure(lost, requests.getMatchCase({ CID, TID }), (rooms) => rooms.some(isMatched));
  const [first] = order.caseDetail.LessonDateTime ?? [];
  const isBooked = (room: MatchCaseRecord) =>
    isMatched(room) && room.LessonDateTime?.some(({ Time }) => Time === first?.Time);
  const charged = charges.flatMap((charge) => charge.CID ?? []);
  return checkFailure(lost, requests.getMatchCase({ CID: charged, TID }), (rooms) => rooms.some(isBooked));
};

/**
 * For money that moves at once. After a lost reply it is paid if the history shows this very payment and the student
 * has what it was for. Nothing tells that it isn't, since it may still be under way, so it never goes out again.
 */
export const payOnce = async (...what: Parameters<typeof depositOf>): Promise<Result<unknown>> => {
  const [order, platform] = what;
  const startedAt = now();
  const outcome = await deposit(...what);
  if (outcome.kind === 'done' || !isReplyLost(outcome)) return outcome;
  const found = await allDone(historyOf(order), byServerClock(startedAt));
  if (found.kind !== 'done') return outcome;
  const [history, sentAt] = found.value;
  if (!showsAttempt(history, { platform, amount: order.amount, sentAt })) return outcome;
  return checkBought(outcome, order, chargesSince(history, sentAt));
};
