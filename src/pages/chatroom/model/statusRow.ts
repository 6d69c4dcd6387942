/*
 * Chooses the one row, if any, that a room shows under its header. `statusRowOf()` tests the
 * stages of a case from its end backwards: closed, matched, awaiting payment, still being
 * arranged. The first that fits decides, and its helper works out the deadline. The caller passes
 * in the time, so nothing here reads the clock.
 */
import { CaseType } from '@/data/caseKinds';
import { caseTypeOf, isClosed, isManualCase, isMatched } from '@/marketplace/case/caseRules';
import { CaseStatus, ChargeStatus, type MatchCaseRecord, PaymentBoxStatus } from '@/net/records';
import { DAY } from '@/tools/durations';
import { type ChatroomMessage, isUnpaid } from './items';

const OPEN_DAYS = 3;
const GRACE = 30_000;
/** How long after the first lesson the platform takes its fee. */
const FEE_AFTER = 7 * DAY;

/** What the row under the header says. */
export type StatusRow =
  | { kind: 'closed' }
  | { kind: 'closing' | 'payment'; deadline: number }
  | { kind: 'firstLesson' | 'fee'; deadline: number; percent: number };

/** Rooms close just after midnight UTC, which is 8 a.m. in Hong Kong. */
export const closingTime = ({ CreateTime, ExtendDay }: MatchCaseRecord): number =>
  (Math.floor(CreateTime / DAY) + 1 + OPEN_DAYS + Math.max(0, ExtendDay ?? 0)) * DAY + GRACE;

/**
 * Gives a whole number from 0 to 100. Without a start, or with an end that isn't after it, the
 * result is 0, which also avoids a division by zero.
 */
const percentPassed = (from: number | undefined, until: number, time: number): number =>
  from && until > from ? Math.min(100, Math.max(0, Math.round(((time - from) * 100) / (until - from)))) : 0;

const afterMatch = (record: MatchCaseRecord, isTutor: boolean, time: number): StatusRow | undefined => {
  const first = record.LessonDateTime?.[0]?.Time;
  if (first === undefined) return undefined;
  // A lesson that starts at this very moment still counts as to come.
  if (first >= time)
    return {
      kind: 'firstLesson',
      deadline: first,
      percent: percentPassed(record.StudentPaymentTime, first, time),
    };
  // Compares types by number: `shortTermCourse` and the types below it get no fee row.
  const owesFee =
    caseTypeOf(record) > CaseType.shortTermCourse && record.ChargeStatus !== ChargeStatus.charged;
  const deadline = first + FEE_AFTER;
  return isTutor && owesFee
    ? { kind: 'fee', deadline, percent: percentPassed(first, deadline, time) }
    : undefined;
};

/** Undefined once the student has sent a receipt: there is no need to hurry any more. */
const untilPayment = (record: MatchCaseRecord, messages: ChatroomMessage[]): StatusRow | undefined => {
  const box = messages.find(isUnpaid);
  // With `||`, a deadline of 0 in the box also falls back to the record's.
  const deadline = box?.paymentDeadline || record.PaymentDeadline;
  return deadline && box?.status !== PaymentBoxStatus.receiptWaits
    ? { kind: 'payment', deadline }
    : undefined;
};

export const statusRowOf = (
  record: MatchCaseRecord,
  messages: ChatroomMessage[],
  isTutor: boolean,
  time: number,
): StatusRow | undefined => {
  if (isClosed(record)) return { kind: 'closed' };
  if (isMatched(record)) return afterMatch(record, isTutor, time);
  if (record.Status === CaseStatus.awaitingPayment)
    return isTutor ? undefined : untilPayment(record, messages);
  return record.isContinuedCase || isManualCase(record)
    ? undefined
    : { kind: 'closing', deadline: closingTime(record) };
};
