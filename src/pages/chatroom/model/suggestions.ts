/*
 * Offers ready-made messages for a room. `labelsFor()` picks the text keys by case type and side
 * and moves the one that suits the status to the front; `suggestionsFor()` then looks up a short
 * label and the text to send for each.
 */
import { CaseType } from '@/data/caseKinds';
import { CaseStatus, type MatchCaseRecord } from '@/net/records';
import { without } from '@/tools/lists';
import { type RoomTextKey, roomText } from '../roomText';

type Stage = Pick<MatchCaseRecord, 'CaseType' | 'Status'>;

const TUTOR_FIRST: Record<number, RoomTextKey> = {
  [CaseStatus.tutorProposed]: 'ex13',
  [CaseStatus.studentProposed]: 'ex14',
};
const STUDENT_FIRST: Record<number, RoomTextKey> = {
  [CaseStatus.studentProposed]: 'ex13',
  [CaseStatus.matched]: 'ex9',
};

const labelsFor = ({ CaseType: type, Status }: Stage, isTutor: boolean): RoomTextKey[] => {
  // These types return early, so their order doesn't depend on the status.
  if (type !== CaseType.shortTermCourse && type !== CaseType.olderFixedCharge)
    return isTutor
      ? ['ex1', 'ex2', 'ex3', 'ex4', 'ex5', 'ex6']
      : ['ex1', 'ex2', 'ex7', 'ex5', 'ex6', 'ex8', 'ex9'];
  const aboutPhones: RoomTextKey[] = type === CaseType.olderFixedCharge ? ['ex15'] : [];
  const labels: RoomTextKey[] = isTutor
    ? ['ex10', 'ex11', 'ex12', ...aboutPhones, 'ex13', 'ex14', 'ex6']
    : ['ex10', 'ex11', 'ex12', 'ex13', 'ex14', 'ex8', 'ex9', 'ex6'];
  const first = (isTutor ? TUTOR_FIRST : STUDENT_FIRST)[Status];
  // A status without an entry gives undefined, although the table's type doesn't say so. A tutor
  // in `studentProposed` with an older fixed charge gets ex14, ex10, ex11, ex12, ex15, ex13, ex6.
  return first ? [first, ...without(labels, first)] : labels;
};

/** Ready-made messages that fit the case and its stage, the most pressing first. */
export const suggestionsFor = (record: Stage, isTutor: boolean): { label: string; text: string }[] => {
  const side = isTutor ? 'tutor' : 'student';
  const isFixed = record.CaseType === CaseType.olderFixedCharge;
  // Keys that are missing here, such as ex5, send their label as the text.
  const longer: Partial<Record<RoomTextKey, RoomTextKey>> = {
    ex1: 'remind',
    ex10: isFixed ? `ex10_msg2_${side}` : 'ex10_msg',
    ex11: 'ex11_msg',
    ex12: 'ex12_msg',
    ex13: 'ex13_msg',
    ex14: isFixed ? `ex14_msg2_${side}` : `ex14_msg_${side}`,
    ex15: 'ex15_msg',
  };
  return labelsFor(record, isTutor).map((key) => ({
    label: roomText(key),
    text: roomText(longer[key] ?? key),
  }));
};
