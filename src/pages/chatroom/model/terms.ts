import { CaseStatus, type MatchCaseRecord } from '@/net/records';
import { type ChatroomMessage, isKind, PROPOSAL_KINDS } from './items';

const NAMES = [
  'Price',
  'HourPerLesson',
  'NumberLeson',
  'NumOfClass',
  'FirstLessonTime',
  'LessonDateTime',
] as const;

/** What student and tutor agree on. Until then, either of them can change it at any time. */
export type Terms = Partial<Pick<MatchCaseRecord, (typeof NAMES)[number]>>;

/** What a room knows of its match. */
export interface Standing {
  caseDetail?: MatchCaseRecord;
  messages: ChatroomMessage[];
}

const asText = (terms: Terms, name: (typeof NAMES)[number]): string =>
  String((name === 'LessonDateTime' ? terms[name]?.map(({ Time }) => Time) : terms[name]) ?? '');

const changesBetween = (before: Terms, after: Terms) =>
  NAMES.filter((name) => asText(before, name) !== asText(after, name));

const renewalsOf = ({ LessonDateTimeRecord }: MatchCaseRecord): number => LessonDateTimeRecord?.length ?? 0;

/** Agreeing, closing and renewing end what was being arranged. */
const isSameArrangement = (before: MatchCaseRecord, after: MatchCaseRecord): boolean =>
  after.Status < CaseStatus.awaitingPayment && renewalsOf(after) === renewalsOf(before);

const proposalsIn = ({ messages }: Standing): number =>
  messages.filter((item) => isKind(item, ...PROPOSAL_KINDS)).length;

/**
 * What is left of the terms that the user has entered, after news of the match. A new proposal replaces them all, any
 * other change only the term that it changes. A proposal that is taken back changes no term.
 */
export const draftAfter = (
  draft: Terms | undefined,
  before: Standing,
  after: Standing,
): Terms | undefined => {
  const [old, current] = [before.caseDetail, after.caseDetail];
  if (!draft || !old || !current || old === current) return draft;
  if (!isSameArrangement(old, current) || proposalsIn(after) > proposalsIn(before)) return undefined;
  return {
    ...draft,
    ...Object.fromEntries(changesBetween(old, current).map((name) => [name, current[name]])),
  };
};

export const hasTerms = (record: MatchCaseRecord, terms: Terms): boolean =>
  changesBetween(record, { ...record, ...terms }).length === 0;

/** True if saving these terms would undo a change that is in none of the terms which the user knows. */
export const wouldUndo = (terms: Terms, known: readonly Terms[], current: Terms = {}): boolean =>
  changesBetween(terms, current).some((name) =>
    known.every((held) => changesBetween(held, current).includes(name)),
  );

/** True if the record just read shows a step whose push hasn't come yet, so that its box is still missing. */
export const showsNewStep = (held: MatchCaseRecord, read: MatchCaseRecord): boolean => {
  const isProposed = read.Status === CaseStatus.tutorProposed || read.Status === CaseStatus.studentProposed;
  return read.Status !== held.Status || (isProposed && changesBetween(held, read).length > 0);
};
