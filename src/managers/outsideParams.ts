import type { URLParam } from '@/session/types';

const SKILL_PROFILES = ['music', 'language'] as const;

/** Reads a text. A code that consists of digits may arrive as a number. */
const toText = (value: unknown): string | undefined =>
  typeof value === 'string' || typeof value === 'number' ? String(value) || undefined : undefined;

/** Reads the whole number at the beginning of a value, if there is one. */
const toInt = (value: unknown): number | undefined => {
  const number = Number.parseInt(toText(value) ?? '', 10);
  return Number.isSafeInteger(number) ? number : undefined;
};

const toFlag = (value: unknown): boolean => [true, 'true', 1, '1'].some((yes) => yes === value);

/** Reads a list. A single value becomes a list with one entry. */
const toList = <Item>(value: unknown, read: (item: unknown) => Item | undefined): Item[] | undefined => {
  const items = [value].flat().flatMap((item) => read(item) ?? []);
  return items.length > 0 ? items : undefined;
};

/** The parameters of a link, in the types that pages take. */
export const readLinkParams = ({ id, cid, sid, tid, code, subject, profileType }: URLParam) => ({
  id: toInt(id),
  cid: toInt(cid),
  sid: toInt(sid),
  tid: toInt(tid),
  PID: toText(id),
  code: toText(code),
  subject: toText(subject),
  profileType: SKILL_PROFILES.find((type) => type === profileType),
});

export type LinkParams = ReturnType<typeof readLinkParams>;

const FROM_PUSH = 'CloudMessagingManager';

/** True if the page was opened by a notification, which its parameter `from` tells. */
export const isFromPush = (from?: string): boolean => from === FROM_PUSH;

/**
 * The parameters of a notification, in the types that pages take. Everything else is dropped, such as a text where a
 * page expects a callback. Throws if `param` isn't JSON.
 */
export const readPushParams = ({ param, tag, code }: Partial<Record<'param' | 'tag' | 'code', string>>) => {
  const given: Record<string, unknown> = { ...JSON.parse(param || '{}') };
  const from = toText(given.from) ?? FROM_PUSH;
  return {
    from,
    code: toText(given.code) ?? toText(code),
    tag: toText(given.tag) ?? toText(tag),
    subject: toText(given.subject),
    imageUrl: toText(given.imageUrl),
    ID: toInt(given.ID),
    caseId: toInt(given.caseId),
    tutorId: toInt(given.TID) ?? toInt(given.tutorId),
    studentId: toInt(given.studentId),
    nickName: toText(given.nickName),
    studentName: toText(given.studentName),
    Type: toInt(given.Type),
    Status: toInt(given.Status),
    isLocked: toFlag(given.isLocked),
    isFullList: toFlag(given.isFullList),
    newCase: {
      from,
      TID: toList(given.TID, toInt),
      subject: toList(given.subject, toText),
      address: toList(given.address, toText),
      otherValue: toText(given.otherValue),
      studentLevel: toText(given.studentLevel),
      tutorialMode2: toInt(given.tutorialMode2),
      tutorialMode3: toInt(given.tutorialMode3),
      defaultPrice: toInt(given.defaultPrice),
      specialCase: toText(given.specialCase),
      caseType: toInt(given.caseType),
      imageUrl: toText(given.imageUrl),
      source: toText(given.source),
      isShowSubmitButton: toFlag(given.isShowSubmitButton),
    },
  };
};

export type PushParams = ReturnType<typeof readPushParams>;
