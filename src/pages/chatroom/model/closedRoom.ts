/*
 * Chooses the words for a closed room. `closedText` looks up the status and the reader's side in
 * `WORDINGS`, where an entry is either a fixed text or a function that builds one from the
 * record's reasons. The rest words a cancellation box and checks the time limit for complaints.
 */
import { CaseStatus, type MatchCaseRecord, type RejectReason } from '@/net/records';
import { HOUR } from '@/tools/durations';
import { type RoomTextKey, roomText } from '../roomText';

const TIME_TO_COMPLAIN = 72 * HOUR;

/** The student's reasons that the tutor may read. */
const QUOTED_REASONS = ['timefail', 'tutorfail', 'methodfail'] as const;

type Closing = Pick<
  MatchCaseRecord,
  'RejectReason' | 'RejectTimeStudent' | 'RejectTimeTutor' | 'RejectTimeSystem'
>;

/**
 * Accepts one reason, a list or nothing: `['a', 'b']` gives `a,b`, and a missing reason an empty
 * text.
 */
const reasonText = (reason?: RejectReason): string => [reason ?? ''].flat().join(',');

const studentsReason = ({ RejectReason, RejectTimeStudent }: Closing): string => {
  if (!RejectTimeStudent) return '';
  if (!Array.isArray(RejectReason)) return roomText('stdnottake');
  const quoted = QUOTED_REASONS.map((key) => roomText(key));
  // A single reason outside the quoted ones hides the whole list behind the general text. The
  // length check is needed because `every` is true for an empty list.
  return RejectReason.length > 0 && RejectReason.every((reason) => quoted.includes(reason))
    ? `${roomText('stdreason')}${reasonText(RejectReason)}${roomText('nottakelesson')}`
    : roomText('studreject');
};

const tutorsReason = ({ RejectReason, RejectTimeTutor }: Closing): string => {
  if (!RejectTimeTutor) return '';
  const reason = reasonText(RejectReason);
  // Reasons are stored as displayed texts, so they are compared with `roomText`, not with keys.
  if (reason === roomText('other')) return roomText('tutorreject2');
  return reason && reason !== roomText('noreason')
    ? `${roomText('tutorreason')}${reason}${roomText('tutornottake')}`
    : roomText('tutornoreason');
};

type Wording = RoomTextKey | ((record: Closing) => string);

const BY_TUTOR: [Wording, Wording] = ['urejected', tutorsReason];
const BY_STUDENT: [Wording, Wording] = [studentsReason, 'urejected'];

/** What the tutor and the student read, by the status of the closed room. */
const WORDINGS: Record<number, [tutor: Wording, student: Wording]> = {
  [CaseStatus.cancelledByTutor]: BY_TUTOR,
  111: BY_TUTOR,
  [CaseStatus.cancelledByStudent]: BY_STUDENT,
  112: BY_STUDENT,
  121: ['endedByYou', 'endedByTutor'],
  122: ['endedByStudent', 'endedByYou'],
  142: BY_STUDENT,
  [CaseStatus.expired]: ['systemautoreject', 'tutornottake1'],
  [CaseStatus.otherTutorChosen]: [studentsReason, 'contactcs'],
  [CaseStatus.deletedByTutor]: ['delete', tutorsReason],
  [CaseStatus.deletedByStudent]: [studentsReason, 'delete'],
};

/**
 * Status 111 gives the tutor the fixed text `urejected` and the student the result of
 * `tutorsReason`. A status without an entry gives an empty text.
 */
export const closedText = (status: number, record: Closing, isTutor: boolean): string => {
  const wording = WORDINGS[status]?.[isTutor ? 0 : 1];
  if (!wording) return '';
  return typeof wording === 'string' ? roomText(wording) : wording(record);
};

/** The reason in the box of a tutor's cancellation: the push's, or else the record's. */
export const cancellationReason = (
  pushed: RejectReason | undefined,
  stored: RejectReason | undefined,
): string => {
  const reason = reasonText(pushed ?? stored);
  if (!reason) return roomText('noreason');
  // Only a stored "other" is reworded; a pushed one is shown as it came.
  return pushed === undefined && reason === roomText('other') ? roomText('personalreason') : reason;
};

/**
 * One recent closing time is enough, and missing ones are skipped. Closed 71 hours before
 * `openedAt` is in time; exactly 72 hours is too late.
 */
export const withInComplainTime = (record: Closing, openedAt: number): boolean =>
  [record.RejectTimeStudent, record.RejectTimeTutor, record.RejectTimeSystem].some(
    (closedAt) => typeof closedAt === 'number' && openedAt - closedAt < TIME_TO_COMPLAIN,
  );
