import { ConfirmResultCode, CouponResultCode, InviteResultCode, NOTICE_PUSH } from '@/net/records';
import { UNUSABLE_CODE, WRONG_STATE } from './codes';
import { isRecord, withoutMembers } from './fields';
import type { SentFrame } from './world';

/**
 * What this server sends, and the running platform doesn't. Whoever adds an optional field adds it here, and to the
 * README's table, which tells what the app does with and without it.
 */
export const EXTRA_FIELDS = new Set([
  'CouponResCode',
  'isOnlyDeposit',
  'isReceiptWaiting',
  'noInvitationsUntil',
  'OnHoldScholarshipDetail',
  'PledgedTo',
  'ReceiptDue',
  'Reduction',
  'ReopenTime',
  'Terms',
]);

/** For each code that only this server sends, the one that the running platform has for it. */
export const EXTRA_CODES = new Map<number, number>([
  [ConfirmResultCode.lessonPassed, WRONG_STATE],
  [ConfirmResultCode.otherAwaitsPayment, WRONG_STATE],
  [InviteResultCode.tutorClosed, WRONG_STATE],
  [CouponResultCode.heldAlready, UNUSABLE_CODE],
]);

/** Some services of the platform send an empty text for an empty list. */
const withTextsForEmptyLists = (value: unknown): unknown =>
  value === undefined
    ? undefined
    : JSON.parse(JSON.stringify(value), (_name, member) =>
        Array.isArray(member) && member.length === 0 ? '' : member,
      );

/** The frame as the running platform would send it; undefined if it would send none. */
export const withoutExtras = (frame: SentFrame): SentFrame | undefined => {
  const { resCode, resMsg, ...others } = frame.message;
  const plainCode = EXTRA_CODES.get(resCode);
  if (plainCode) return { ...frame, message: { resCode: plainCode, resMsg: '' } };
  const plain = withTextsForEmptyLists(withoutMembers(resMsg, (name) => EXTRA_FIELDS.has(name)));
  if (frame.MID.service !== 'systemMessage' || !isRecord(plain))
    return { ...frame, message: { ...others, resCode, resMsg: plain } };
  // These pushes name only the case, and a notice always has a text.
  const { TID: _tutor, ...news } = plain;
  return news.Status === NOTICE_PUSH && !news.Message
    ? undefined
    : { ...frame, message: { resCode, resMsg: news } };
};
