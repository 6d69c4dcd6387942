import { NOTICE_PUSH } from '@/net/records';
import { isRecord, withoutMembers } from './fields';
import type { SentFrame } from './world';

/**
 * What this server sends, and the running platform doesn't. Whoever adds an optional field adds it here, and to the
 * README's table, which tells what the app does with and without it.
 */
export const EXTRA_FIELDS = new Set([
  'isOnlyDeposit',
  'isReceiptWaiting',
  'OnHoldScholarshipDetail',
  'PledgedTo',
  'ReceiptDue',
  'Reduction',
  'Terms',
]);

/** For each code that only this server sends, the one that the running platform has for it. */
export const EXTRA_CODES = new Map<number, number>();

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
  const plain = withTextsForEmptyLists(withoutMembers(resMsg, (name) => EXTRA_FIELDS.has(name)));
  if (frame.MID.service !== 'systemMessage' || !isRecord(plain))
    return { ...frame, message: { ...others, resCode, resMsg: plain } };
  // These pushes name only the case, and a notice always has a text.
  const { TID: _tutor, ...news } = plain;
  return news.Status === NOTICE_PUSH && !news.Message
    ? undefined
    : { ...frame, message: { resCode, resMsg: news } };
};
