import { isMatched } from '@/marketplace/case/caseRules';
import { hasSomethingUnpaid, isPaidFor } from '@/marketplace/course/registration';
import { ask, createUniqueID } from '@/net/ask';
import { askChecked, lookForChange } from '@/net/askChecked';
import { askAfterLoss } from '@/net/askRepeatable';
import { CaseStatus } from '@/net/records';
import { requests } from '@/net/requests';
import { isReplyLost, mapResult, type Result } from '@/net/results';
import { depositOf, type Order, paidForOf, type WebPayment } from './order';

export const deposit = (...what: Parameters<typeof depositOf>) =>
  ask(requests.addTransactionRecord(depositOf(...what)));

/** Whether agreed lessons still wait for their payment. A failed look counts as yes. A course isn't looked at. */
export const isStillDue = async ({ caseDetail }: Order): Promise<boolean> => {
  const { CID, TID, Code } = paidForOf(caseDetail);
  if (Code) return true;
  const rooms = await ask(requests.getMatchCase({ CID, TID }));
  return rooms.kind !== 'done' || rooms.value.every(({ Status }) => Status === CaseStatus.awaitingPayment);
};

const isPaid = async ({ caseDetail }: Order): Promise<Result<boolean>> => {
  const { CID, TID, Code } = paidForOf(caseDetail);
  if (!Code)
    return mapResult(await askAfterLoss(requests.getMatchCase({ CID, TID })), (rooms) =>
      rooms.some(isMatched),
    );
  const courses = await askAfterLoss(requests.getTutorCourseDetail({ Code, dataField: ['StudentInfo'] }));
  return mapResult(courses, (rows) =>
    rows.some((course) => isPaidFor(course) && !hasSomethingUnpaid(course)),
  );
};

/**
 * Sends a payment whose money moves at once. After a lost reply, the case or the course tells whether it is paid. A
 * booking with a premium tutor has neither yet, so its payment stays unknown.
 */
export const payOnce = async (...what: Parameters<typeof depositOf>): Promise<Result<unknown>> => {
  const [order] = what;
  const outcome = await deposit(...what);
  if (!isReplyLost(outcome) || order.kind === 'premium') return outcome;
  const found = await lookForChange(() => isPaid(order), Boolean);
  return found.kind === 'done' && found.value ? found : outcome;
};

/**
 * Whether the money of a web payment has come. After a lost reply, it asks again but trusts only a yes: a refusal may
 * mean that the first check has settled the payment already.
 */
export const checkWebPayment = ({ transactionID, CaseDetail }: WebPayment): Promise<Result<unknown>> => {
  const check = requests.checkInstantTransaction({
    transactionID,
    CaseDetail,
    uniqueID: `Deposit-${createUniqueID()}`,
  });
  return askChecked(check, check, () => true);
};
