import { type Transaction, type TransactionDetail, TransactionStatus } from '@/net/records';
import { DAY } from '@/tools/durations';

type Terms = Partial<TransactionDetail>;

/** Terms as a text. A term that is null is the same as a missing one. */
const textOf = (terms: Terms): string => JSON.stringify(terms, (_name, value) => value ?? undefined);

/** True if a registered deposit has these terms. */
export const hasTerms = (known: Terms, terms: Terms): boolean =>
  textOf({ ...known, ...terms }) === textOf(known);

const withoutTimes = (terms: Terms): Terms => ({
  ...terms,
  CaseDetail: { ...Object(terms.CaseDetail), LessonDateTime: undefined },
});

/** True also if a student has chosen other lesson times from a premium tutor since: the money is the same. */
export const isSamePayment = (known: Terms, terms: Terms): boolean =>
  hasTerms(withoutTimes(known), withoutTimes(terms));

/** True for a top-up of the last day that staff have still to approve. Its receipt may be missing. */
export const isWaitingTopUp = ({ Action, Status, CID, ApplyDate }: Transaction, time: number): boolean =>
  Action === 'DP' && Status === TransactionStatus.waiting && !CID && time - ApplyDate < DAY;
