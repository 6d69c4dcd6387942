/*
 * Builds the entries of a room's further menu from the case record, the user's side and the
 * current time. Every possible entry stands as a row with its id, text key and condition. Rows
 * whose condition fails drop out; the rest keep their order and get their text.
 */
import { CaseType } from '@/data/caseKinds';
import {
  isBeingArranged,
  isLeftToThem,
  isManualCase,
  isMatched,
  isQuickMatch,
  isShortTermCourse,
} from '@/marketplace/case/caseRules';
import { CaseStatus, type MatchCaseRecord } from '@/net/records';
import type { MoreMenuEntry } from '@/pages/confirmcase/more/ModalChatroomMore';
import { type RoomTextKey, roomText } from '../roomText';

/** True if the two may put off the room's closing. Where staff do the talking, it isn't theirs to extend. */
const isExtendable = (record: MatchCaseRecord): boolean => !isQuickMatch(record) && !isManualCase(record);

export const getMoreOption = (record: MatchCaseRecord, isTutor: boolean, time: number): MoreMenuEntry[] => {
  const { Status, ExtendDay, isContinuedCase, isTutorSideLocked } = record;
  const isCourse = isShortTermCourse(record);
  // Compares by number, so it relies on the statuses of an open negotiation lying below
  // `awaitingPayment`.
  const isToBeConfirmed = Status < CaseStatus.awaitingPayment && !isContinuedCase;
  // Two rows share the id `cancelCase`, but their conditions ask for opposite sides, so a menu
  // holds it at most once. An extension is offered only while `ExtendDay` is missing or not above
  // zero.
  const rows: [MoreMenuEntry['id'], RoomTextKey, isShown: boolean][] = [
    ['casedetail', 'caseDetail', true],
    ['tutorrule', 'tutorial_notice', isTutor && isCourse],
    ['extendTime', 'extend', isBeingArranged(record) && (ExtendDay ?? 0) <= 0 && isExtendable(record)],
    ['record', 'buyrecord', !isTutor && isCourse && (isMatched(record) || Boolean(isContinuedCase))],
    ['cancelCase', 'canceltutorial', !isTutor && !isLeftToThem(record, time)],
    ['reportTutor', 'reportTutor', !isTutor],
    ['cancelCase', 'refusetutorial', isTutor && isToBeConfirmed && !isTutorSideLocked],
    ['help', 'seekhelp', !(isTutor && record.CaseType === CaseType.olderFixedCharge)],
  ];
  return rows
    .filter(([, , isShown]) => isShown)
    .map(([id, key]) => ({ id, name: roomText(key), ...(id === 'tutorrule' && { isShowRedDot: true }) }));
};
