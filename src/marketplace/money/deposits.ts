import type { TransactionDetail } from '@/net/records';

type Terms = Partial<TransactionDetail>;

/** True if a registered deposit has these terms. */
export const hasTerms = (known: Terms, terms: Terms): boolean =>
  JSON.stringify({ ...known, ...terms }) === JSON.stringify(known);

const withoutTimes = (terms: Terms): Terms => ({
  ...terms,
  CaseDetail: { ...Object(terms.CaseDetail), LessonDateTime: undefined },
});

/** True also if a student has chosen other lesson times from a premium tutor since: the money is the same. */
export const isSamePayment = (known: Terms, terms: Terms): boolean =>
  hasTerms(withoutTimes(known), withoutTimes(terms));
