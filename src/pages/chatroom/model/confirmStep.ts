import { t } from '@/i18n/Translations';
import { isManualCase } from '@/marketplace/case/caseRules';
import type { Id } from '@/net/envelope';
import { CaseStatus, type MatchCaseRecord } from '@/net/records';
import { type RoomTextKey, roomText } from '../roomText';
import { type ChatroomMessage, isFrom } from './items';

/** The steps towards a match. Each value is the number of sixths of the progress line that are filled. */
export const ConfirmStep = { chooseTime: 1, confirm: 3, pay: 5, approval: 6 } as const;
export type ConfirmStep = (typeof ConfirmStep)[keyof typeof ConfirmStep];

export const confirmStepOf = (record: MatchCaseRecord, isPaymentApprovalState: boolean): ConfirmStep => {
  if (record.Status === CaseStatus.awaitingPayment)
    return isPaymentApprovalState ? ConfirmStep.approval : ConfirmStep.pay;
  return record.LessonDateTime?.length ? ConfirmStep.confirm : ConfirmStep.chooseTime;
};

export const stepWords = (
  step: ConfirmStep,
  isTutor: boolean,
): { label: RoomTextKey; button?: RoomTextKey } => {
  if (step === ConfirmStep.chooseTime) return { label: 'stepTime', button: 'stepTimeButton' };
  if (step === ConfirmStep.confirm) return { label: 'stepConfirm', button: 'stepConfirm' };
  if (step === ConfirmStep.approval) return { label: 'stepApproval' };
  return isTutor ? { label: 'stepPayTutor' } : { label: 'stepPay', button: 'stepPayButton' };
};

/** Runs at every change of the room, so it stops at the second message. */
const hasWrittenTwice = (sender: Id, messages: ChatroomMessage[]): boolean => {
  let written = 0;
  return messages.some((item) => isFrom(item, sender) && ++written === 2);
};

/**
 * The two must have talked first: the student needs two messages from the tutor, the tutor one and an open room. Where
 * staff do the talking, an open room is enough.
 */
export const isAbleToConfirmCase = (
  record: MatchCaseRecord,
  messages: ChatroomMessage[],
  isTutor: boolean,
): boolean => {
  if (isManualCase(record)) return !(isTutor && record.isTutorSideLocked);
  return isTutor
    ? record.isTutorSideLocked === false && messages.some((item) => isFrom(item, record.SID))
    : hasWrittenTwice(record.TID, messages);
};

/** Tells a user who can't confirm yet what must happen first. */
export const whyNotYet = (record: MatchCaseRecord, isTutor: boolean): string =>
  isManualCase(record)
    ? roomText('unlockFirst')
    : roomText('talkFirst', { role: t(isTutor ? 'General.student' : 'General.tutor') });
