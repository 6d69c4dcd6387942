import { Keyboard } from 'react-native';
import { t } from '@/i18n/Translations';
import { CaseStatus } from '@/net/records';
import { usesPagedSheet } from '../model/caseTypeRules';
import { ConfirmStep, isAbleToConfirmCase, whyNotYet } from '../model/confirmStep';
import { pendingBox } from '../model/roomState';
import type { Room } from '../room/Room';
import { roomText } from '../roomText';
import { accept } from './answering';
import { payForCase } from './payForCase';
import { openArrangement } from './proposing';

/** Does what the button of `ConfirmStepBar` offers. */
export const onClickConfirmStepButton = (room: Room, step: ConfirmStep): void => {
  const { isTutor } = room;
  const { caseDetail, messages } = room.get();
  if (!caseDetail) return;
  const ownProposal = isTutor ? CaseStatus.tutorProposed : CaseStatus.studentProposed;
  const pending = pendingBox(room.get());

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
