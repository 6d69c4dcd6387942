import {
  isClosed,
  isManualCase,
  isMatched,
  isShortTermCourse,
  paysFirst,
} from '@/marketplace/case/caseRules';
import { toCents } from '@/marketplace/money/balance';
import type { Id } from '@/net/envelope';
import {
  type Agreement,
  BoxStatus,
  CaseStatus,
  ConfirmBoxStatus,
  type CouponDetail,
  type LessonDateTime,
  type MatchCaseRecord,
  PaymentBoxStatus,
  type Proposal,
  type RejectReason,
} from '@/net/records';
import { serverTime } from '@/platform/clock';
import { roomText } from '../roomText';
import { withLessonCount } from './caseTypeRules';
import {
  BANK_KINDS,
  type ChatroomMessage,
  isKind,
  isLocal,
  isUnpaid,
  PROPOSAL_KINDS,
  type SystemItem,
  systemItem,
} from './items';
import { isPending, type Match, pendingBox } from './roomState';

/** What can happen to a match, whether the user did it or a push tells of it. */
export type MatchEvent =
  | { kind: 'proposed'; byTutor: boolean; terms: Proposal; coupon?: CouponDetail | null }
  /** The side that was asked refuses the proposal, or the other side withdraws it. */
  | { kind: 'takenBack'; byTutor: boolean }
  | ({ kind: 'agreed' } & Agreement)
  | { kind: 'receiptSent' }
  | ({ kind: 'matched' } & Agreement)
  | { kind: 'paidAtOnce'; scholarship?: number }
  | { kind: 'bankAccountGiven' }
  | { kind: 'signed'; lessonTime?: number }
  | { kind: 'renewed'; NumOfClass: number }
  | { kind: 'collected'; msgID?: Id }
  | { kind: 'cancelledByTutor'; RejectReason?: RejectReason }
  | { kind: 'changed'; fields: Partial<MatchCaseRecord> };

/** `MessageStatus` of a tutor who can be paid out. */
const PAYOUT_READY = 1;

const withRecord = (match: Match, fields: Partial<MatchCaseRecord>): Match => ({
  ...match,
  caseDetail: { ...match.caseDetail, ...fields },
});

/** Adds boxes, which are given oldest first. */
const withBoxes = (match: Match, ...boxes: (SystemItem | false)[]): Match => ({
  ...match,
  messages: [...boxes.filter((box) => box !== false).reverse(), ...match.messages],
});

const withStatus = (match: Match, status: number, isMeant: (item: ChatroomMessage) => boolean): Match => ({
  ...match,
  messages: match.messages.map((item) => (isMeant(item) ? { ...item, status } : item)),
});

const isOpenBankBox = (item: ChatroomMessage) =>
  isKind(item, ...BANK_KINDS) && item.status === BoxStatus.open;

const TERMS = ['Price', 'HourPerLesson', 'NumberLeson', 'FirstLessonTime', 'LessonDateTime'] as const;

const termsIn = (source: Proposal = {}): Proposal =>
  Object.fromEntries(TERMS.flatMap((name) => (source[name] === undefined ? [] : [[name, source[name]]])));

const offerOf = ({ Price, HourPerLesson, FirstLessonTime, LessonDateTime }: Proposal = {}): string =>
  [Price, HourPerLesson, FirstLessonTime, ...(LessonDateTime ?? []).map(({ Time }) => Time)].join();

export const isSameOffer = (one?: Proposal, other?: Proposal): boolean => offerOf(one) === offerOf(other);

/** True when the newest proposal is this side's, has these terms, and is pending or accepted. */
export const standsProposed = (messages: ChatroomMessage[], byTutor: boolean, terms?: Proposal): boolean => {
  const box = messages.find((item) => isKind(item, ...PROPOSAL_KINDS));
  return (
    box?.type === (byTutor ? 'TutorFirstConfirm' : 'StudentFirstConfirm') &&
    (box.status === ConfirmBoxStatus.pending || box.status === ConfirmBoxStatus.accepted) &&
    isSameOffer(box.terms, terms)
  );
};

const proposed = (match: Match, byTutor: boolean, terms: Proposal, coupon: CouponDetail | null): Match => {
  const type = byTutor ? 'TutorFirstConfirm' : 'StudentFirstConfirm';
  const Status = byTutor ? CaseStatus.tutorProposed : CaseStatus.studentProposed;
  const next = withRecord({ ...match, couponDetail: coupon }, { ...termsIn(terms), Status });
  const pending = pendingBox(match);
  if (pending?.type === type && isSameOffer(pending.terms, terms)) return next;
  return withBoxes(
    withStatus(next, ConfirmBoxStatus.refusedBySystem, isPending),
    systemItem(type, { terms: { CaseType: match.caseDetail.CaseType, ...terms } }),
  );
};

const takenBack = (match: Match, byTutor: boolean): Match => {
  const actorsKind = byTutor ? 'TutorFirstConfirm' : 'StudentFirstConfirm';
  const open = withRecord({ ...match, couponDetail: null }, { Status: CaseStatus.talking });
  const withdrawn = withStatus(
    open,
    ConfirmBoxStatus.withdrawn,
    (item) => isPending(item) && item.type === actorsKind,
  );
  return withStatus(withdrawn, ConfirmBoxStatus.refused, isPending);
};

/** Accepts the newest proposal. Its terms now hold, whatever was saved in the room since. */
const withProposalAccepted = (match: Match): Match => {
  const box = match.messages.find(isPending);
  if (!box) return match;
  const accepted = withStatus(match, ConfirmBoxStatus.accepted, (item) => item === box);
  return withRecord(
    {
      ...withStatus(accepted, ConfirmBoxStatus.refusedBySystem, isPending),
      caseDetail: withLessonCount(match.caseDetail, box.terms),
      couponDetailConfirmed: match.couponDetail,
    },
    termsIn(box.terms),
  );
};

const agreed = (match: Match, agreement: Agreement, isTutor: boolean): Match => {
  const { caseDetail } = match;
  if (caseDetail.Status === CaseStatus.awaitingPayment) return match;
  const { PaymentDeadline: paymentDeadline, ConfirmDiscount = -1, MessageStatus } = agreement;
  const next = withRecord(
    { ...withProposalAccepted(match), isPaymentApprovalState: false },
    {
      Status: CaseStatus.awaitingPayment,
      PaymentDeadline: paymentDeadline,
      ConfirmDiscount: ConfirmDiscount !== null && ConfirmDiscount >= 0 ? ConfirmDiscount : -1,
    },
  );
  const isCourse = isShortTermCourse(caseDetail);
  if (!isTutor)
    return withBoxes(
      next,
      systemItem('SecondConfirmLessonStudent', {
        text: roomText('plspay'),
        status: PaymentBoxStatus.due,
        paymentDeadline,
      }),
      isCourse && systemItem('StudentConfirmedRenewalReminder'),
    );
  const isReady = MessageStatus === PAYOUT_READY;
  return withBoxes(
    next,
    systemItem(isCourse && !isReady ? 'SecondConfirmLessonTutorBank' : 'SecondConfirmLessonTutor', {
      text: roomText(isReady ? 'waitstudpay' : 'waitstudpayfill'),
      paymentDeadline,
    }),
    !isManualCase(caseDetail) && systemItem('TutorSystemMessage', { text: roomText('waitstudpayban') }),
  );
};

const receiptSent = (match: Match): Match => ({
  ...match,
  isPaymentApprovalState: true,
  messages: match.messages.map((item) =>
    isUnpaid(item)
      ? {
          ...item,
          status: PaymentBoxStatus.receiptWaits,
          paymentCount: item.paymentCount && item.paymentCount + 1,
        }
      : item,
  ),
});

const unmasked = (item: ChatroomMessage): ChatroomMessage =>
  !item.system && item.isMasked ? { ...item, text: item.content, isMasked: false } : item;

/** Settles only the boxes that waited for the match. An unsigned lesson or an unsent text stays as it is. */
const withMatchMade = (match: Match): Match => {
  const readable = { ...match, messages: match.messages.map(unmasked) };
  const paid = withStatus(withProposalAccepted(readable), PaymentBoxStatus.paid, isUnpaid);
  return withRecord(paid, {
    Status: CaseStatus.matched,
    ...(paysFirst(match.caseDetail) && { StudentPaymentTime: serverTime() }),
  });
};

const scholarshipText = (amount: number): string =>
  amount > 0 ? roomText('scholarshipInfo', { value: toCents(amount) }) : roomText('scholarshipToCome');

const scholarshipBox = (amount: number): SystemItem =>
  systemItem('ScholarshipInfo', { text: scholarshipText(amount) });

/** Adds the scholarship that a payment has earned. The push of the match comes first, without this amount. */
const withScholarship = (match: Match, scholarshipAmount: number): Match => {
  const box = match.messages.find((item) => isKind(item, 'ScholarshipInfo'));
  if (!box || !isLocal(box) || scholarshipAmount <= 0) return match;
  const text = scholarshipText(scholarshipAmount);
  return {
    ...match,
    scholarshipAmount,
    messages: match.messages.map((item) => (item === box ? { ...item, text } : item)),
  };
};

const paidBox = (record: MatchCaseRecord): SystemItem =>
  systemItem('PaymentSuccessStudent', {
    text: roomText(isShortTermCourse(record) ? 'finishpayment' : 'finishpaymentCaseTypeTwo'),
  });

const matched = (match: Match, { MessageStatus }: Agreement, isTutor: boolean): Match => {
  const { caseDetail } = match;
  if (isMatched(caseDetail)) return match;
  const next = withMatchMade(match);
  if (!paysFirst(caseDetail))
    return withBoxes(next, systemItem('SecondConfirm', { text: roomText('attend') }));
  if (!isTutor) return withBoxes(next, scholarshipBox(match.scholarshipAmount), paidBox(caseDetail));
  const text = roomText(isShortTermCourse(caseDetail) ? 'phrase0' : 'phrase0_CaseTypeTwo');
  return MessageStatus === PAYOUT_READY
    ? withBoxes(withStatus(next, BoxStatus.done, isOpenBankBox), systemItem('PaymentSuccessTutor', { text }))
    : withBoxes(next, systemItem('PaymentSuccessTutorBank', { text: roomText('phrase1') }));
};

const paidAtOnce = (match: Match, scholarshipAmount: number): Match => {
  const { caseDetail } = match;
  if (isMatched(caseDetail)) return withScholarship(match, scholarshipAmount);
  return withBoxes(
    withMatchMade({ ...match, scholarshipAmount }),
    isShortTermCourse(caseDetail) && scholarshipBox(scholarshipAmount),
    paidBox(caseDetail),
  );
};

const signed = (match: Match, lessonTime?: number): Match => {
  const sign = (lessons: LessonDateTime[] = []) =>
    lessons.map((lesson) => (lesson.Time === lessonTime ? { ...lesson, isTutorConfirm: true } : lesson));
  const { LessonDateTime, LessonDateTimeRecord } = match.caseDetail;
  return withRecord(
    withStatus(
      match,
      BoxStatus.done,
      (item) => isKind(item, 'LessonConfirmation') && item.lessonTime === lessonTime,
    ),
    {
      LessonDateTime: sign(LessonDateTime),
      LessonDateTimeRecord: LessonDateTimeRecord?.map((term) => ({
        LessonDateTime: sign(term.LessonDateTime),
      })),
    },
  );
};

const renewed = (match: Match, NumOfClass: number, isTutor: boolean): Match => {
  const { LessonDateTime = [], LessonDateTimeRecord = [] } = match.caseDetail;
  const next = withRecord(
    withStatus(match, BoxStatus.done, (item) => isKind(item, 'ReissuanceCourse')),
    {
      Status: CaseStatus.talking,
      isContinuedCase: true,
      NumOfClass,
      FirstLessonTime: undefined,
      LessonDateTime: [],
      LessonDateTimeRecord: [...LessonDateTimeRecord, { LessonDateTime }],
    },
  );
  const text = roomText(isTutor ? 'continueSucTutor' : 'continueSuc', { value: NumOfClass });
  return withBoxes(next, systemItem('TuitionSuc', { text }));
};

const cancelledByTutor = (match: Match, RejectReason: RejectReason): Match =>
  isClosed(match.caseDetail)
    ? match
    : withBoxes(
        withRecord(withStatus(match, ConfirmBoxStatus.refusedBySystem, isPending), {
          Status: CaseStatus.cancelledByTutor,
          RejectReason,
          RejectTimeTutor: serverTime(),
        }),
        systemItem('TutorRejectConfirmation', { RejectReason }),
      );

/** The match after an event, as the tutor or the student sees it. An event that arrives twice counts once. */
export const matchTransition = (match: Match, event: MatchEvent, isTutor: boolean): Match => {
  switch (event.kind) {
    case 'proposed':
      return proposed(match, event.byTutor, event.terms, event.coupon ?? null);
    case 'takenBack':
      return takenBack(match, event.byTutor);
    case 'agreed':
      return agreed(match, event, isTutor);
    case 'receiptSent':
      return receiptSent(match);
    case 'matched':
      return matched(match, event, isTutor);
    case 'paidAtOnce':
      return paidAtOnce(match, event.scholarship ?? 0);
    case 'bankAccountGiven':
      return withStatus(match, BoxStatus.done, isOpenBankBox);
    case 'signed':
      return signed(match, event.lessonTime);
    case 'renewed':
      return renewed(match, event.NumOfClass, isTutor);
    case 'collected':
      return withStatus(
        match,
        BoxStatus.done,
        (item) => isKind(item, 'ScholarshipDistribute') && item.msgID === event.msgID,
      );
    case 'cancelledByTutor':
      return cancelledByTutor(match, event.RejectReason ?? '');
    case 'changed':
      return withRecord(match, event.fields);
  }
};
