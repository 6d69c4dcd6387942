import { isClosed, isShortTermCourse } from '@/marketplace/case/caseRules';
import type { Wallet } from '@/marketplace/money/balance';
import type { Failure } from '@/net/failureText';
import {
  BoxStatus,
  CaseStatus,
  ConfirmBoxStatus,
  type CouponDetail,
  type MatchCaseRecord,
} from '@/net/records';
import { type ChatroomMessage, isKind, PROPOSAL_KINDS, type SystemItem } from './items';
import type { Standing, Terms } from './terms';

/** The state of a match as one side knows it. */
export interface Match {
  caseDetail: MatchCaseRecord;
  messages: ChatroomMessage[];
  /** True once the room was read as matched, or the user has made the match: contact details then pass freely. */
  afterFirstLesson: boolean;
  /** The tutor's coupon for the latest proposal, and for the one that was accepted. */
  couponDetail: CouponDetail | null;
  couponDetailConfirmed: CouponDetail | null;
  /** True while the student's receipt waits for approval. */
  isPaymentApprovalState: boolean;
  /** The scholarship that the case pays out. */
  scholarshipAmount: number;
}

export interface RoomState extends Omit<Match, 'caseDetail'> {
  caseDetail?: MatchCaseRecord;
  /** True once record and history have both loaded. */
  isLoaded: boolean;
  /** Why the latest attempt to load them failed. */
  failure?: Failure;
  /** The student's, also for the scholarship in it. */
  wallet?: Wallet;
  otherPhone?: string;
  /** The picture shown over the whole screen. */
  urlModalImage?: string;
  /** The terms that the user entered in the form, until the server has them: see `draftAfter()`. */
  draftTerms?: Terms;
  /** What the form that was opened last has started from. */
  openedWith: Standing;
  /** What the user has tried to save from that form. The server may have it, although the reply was lost. */
  sentTerms: readonly Terms[];
  /** How often all sheets were closed at once. As their `key` it also closes the pickers above them. */
  closings: number;
  isShowConfirmCase?: boolean;
  isShowConfirmDateTime?: boolean;
  isTutorCheckAgreement?: boolean;
  isShowTutorRejectCount?: boolean;
}

export const startingState = (caseDetail?: MatchCaseRecord): RoomState => ({
  caseDetail,
  messages: [],
  afterFirstLesson: false,
  couponDetail: null,
  couponDetailConfirmed: null,
  isPaymentApprovalState: false,
  scholarshipAmount: 0,
  isLoaded: false,
  openedWith: { messages: [] },
  sentTerms: [],
  closings: 0,
});

export const isPending = (item: ChatroomMessage): item is SystemItem =>
  isKind(item, ...PROPOSAL_KINDS) && item.status === ConfirmBoxStatus.pending;

/** The one proposal that can still be answered or withdrawn. */
export const pendingBox = ({ caseDetail, messages }: Standing): SystemItem | undefined =>
  caseDetail?.Status === CaseStatus.tutorProposed || caseDetail?.Status === CaseStatus.studentProposed
    ? messages.find(isPending)
    : undefined;

/** True when a renewal is on offer, or when at most one lesson of the term is still to come. */
export const isRenewalDue = ({ caseDetail, messages }: Standing): boolean => {
  if (!caseDetail || !isShortTermCourse(caseDetail) || isClosed(caseDetail)) return false;
  const due = caseDetail.LessonDateTime?.filter((lesson) => lesson.isShowConfirmation).length ?? 0;
  return (
    (due > 0 && due >= (caseDetail.NumOfClass ?? Number.POSITIVE_INFINITY) - 1) ||
    messages.some((item) => isKind(item, 'ReissuanceCourse') && item.status === BoxStatus.open)
  );
};
