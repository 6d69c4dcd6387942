import { CaseType } from '@/data/caseKinds';
import {
  caseTypeOf,
  isBeingArranged,
  isMatched,
  isQuickMatch,
  isShortTermCourse,
} from '@/marketplace/case/caseRules';
import { CaseStatus, type MatchCaseRecord } from '@/net/records';
import type { MoreMenuEntry } from '@/pages/confirmcase/more/ModalChatroomMore';
import { type RoomTextKey, roomText } from '../roomText';

export const getMoreOption = (record: MatchCaseRecord, isTutor: boolean, time: number): MoreMenuEntry[] => {
  const { Status, ExtendDay, FirstLessonTime, isContinuedCase, isTutorSideLocked } = record;
  const isCourse = isShortTermCourse(record);
  const isUnderWay =
    caseTypeOf(record) === CaseType.ordinary &&
    isMatched(record) &&
    Boolean(FirstLessonTime && FirstLessonTime < time);
  const rows: [MoreMenuEntry['id'], RoomTextKey, isShown: boolean][] = [
    ['casedetail', 'caseDetail', true],
    ['tutorrule', 'tutorial_notice', isTutor && isCourse],
    ['extendTime', 'extend', isBeingArranged(record) && (ExtendDay ?? 0) <= 0 && !isQuickMatch(record)],
    ['record', 'buyrecord', !isTutor && isCourse && (isMatched(record) || Boolean(isContinuedCase))],
    ['cancelCase', 'canceltutorial', !isTutor && !isUnderWay],
    ['reportTutor', 'reportTutor', !isTutor],
    [
      'cancelCase',
      'refusetutorial',
      isTutor && Status < CaseStatus.awaitingPayment && !isContinuedCase && !isTutorSideLocked,
    ],
    ['help', 'seekhelp', !(isTutor && record.CaseType === CaseType.olderFixedCharge)],
  ];
  return rows
    .filter(([, , isShown]) => isShown)
    .map(([id, key]) => ({ id, name: roomText(key), ...(id === 'tutorrule' && { isShowRedDot: true }) }));
};
