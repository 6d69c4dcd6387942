/*
 * Carries out a press on the confirm step button. Payment goes straight to `payForCase`; any other
 * step first passes through `openUpToDate`, and the step is then worked out again from the record
 * this hands over. That second look ends in a reminder, a form, an error, an acceptance or nothing
 * at all.
 */
import { Keyboard } from 'react-native';
import { t } from '@/i18n/Translations';
import { isClosed, isMatched } from '@/marketplace/case/caseRules';
import { CaseStatus, type MatchCaseRecord } from '@/net/records';
import { usesPagedSheet } from '../model/caseTypeRules';
import { ConfirmStep, confirmStepOf, isAbleToConfirmCase, stepWords, whyNotYet } from '../model/confirmStep';
import { pendingBox } from '../model/roomState';
import type { Room } from '../room/Room';
import { openUpToDate } from '../room/reading';
import { roomText } from '../roomText';
import { accept } from './answering';
import { payForCase } from './payForCase';
import { openArrangement } from './proposing';

/**
 * The branches run from general to particular, so their order counts. For example, a tutor whose
 * paged-sheet case has the status `tutorProposed` is told that the proposal was already made,
 * while at `studentProposed` the pending box is accepted.
 */
const takeStep = (room: Room, caseDetail: MatchCaseRecord): void => {
  const { isTutor } = room;
  const { messages, isPaymentApprovalState } = room.get();
  const step = confirmStepOf(caseDetail, isPaymentApprovalState);
  const ownProposal = isTutor ? CaseStatus.tutorProposed : CaseStatus.studentProposed;
  const pending = pendingBox(room.get());

  // The room itself shows that it has closed, or that the proposal was accepted.
  if (isClosed(caseDetail) || isMatched(caseDetail) || !stepWords(step, isTutor).button) return;
  // The newer record may have moved on to payment, so this is asked again here, ahead of the
  // readiness check that applies to the other steps.
  if (step === ConfirmStep.pay) payForCase(room, 'bar');
  else if (!isAbleToConfirmCase(caseDetail, messages, isTutor))
    room.openDialog({
      title: t('General.reminder'),
      content: whyNotYet(caseDetail, isTutor),
      middleWord: t('General.confirm'),
    });
  else if (step === ConfirmStep.chooseTime) {
    Keyboard.dismiss();
    room.set({ isShowConfirmDateTime: true });
  } else if (!usesPagedSheet(caseDetail) || caseDetail.Status === CaseStatus.talking)
    openArrangement(room, caseDetail);
  else if (caseDetail.Status === ownProposal) room.showError(roomText('alreadyProposed'));
  else if (pending) accept(room, pending);
};

/** Does what the button of `ConfirmStepBar` offers, which may be another step by the time its form could open. */
export const onClickConfirmStepButton = (room: Room, step: ConfirmStep): void => {
  // No fresh reading is needed first, as `payForCase` itself stops unless the room's record awaits
  // payment.
  if (step === ConfirmStep.pay) payForCase(room, 'bar');
  else openUpToDate(room, (record) => takeStep(room, record));
};
