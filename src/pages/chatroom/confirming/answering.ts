/*
 * Carries out the user's answer to a proposal of lessons: accepting it, refusing it or withdrawing
 * it, and showing the agreed terms later. An answer starts from the box that was pressed, passes
 * through a dialog, and is checked against the proposal now pending before `askStatus` sends it.
 * The local room changes only after the reply. If another step arrived in the meantime, the room
 * is read again instead, so that an older answer doesn't overwrite newer state.
 */
import { notice } from '@/components/dialogs/notice';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { caseTypeOf, isMatched, isQuickMatch, paysFirst } from '@/marketplace/case/caseRules';
import { failureText } from '@/net/failureText';
import { CaseStatus, type ConfirmAnswer, type CouponDetail, type MatchCaseRecord } from '@/net/records';
import { NO_COUPONS } from '@/pages/confirmcase/letters/letterData';
import type { SystemItem } from '../model/items';
import { isSameOffer, standsProposed } from '../model/matchTransitions';
import { pendingBox } from '../model/roomState';
import { confirmFailed, failsWith, proposalChanged, question } from '../room/dialogs';
import { addMatchNotes, takeMatch } from '../room/pushes';
import { logEvents, type Room } from '../room/Room';
import { getUserPhoneNumber, readRoom } from '../room/reading';
import { roomText } from '../roomText';
import { askStatus, markOpinionDue, subjectClassOf } from './askStatus';
import { getConfirmationLetterContent, letterDataOf, openLetter } from './letterDialog';

/** An answer doesn't say which proposal it means. Don't send it if a newer one has replaced the one that was read. */
const isStillPending = (room: Room, box: SystemItem): boolean => {
  // The room is read afresh here, while `box` is what the user saw when the dialog opened. Both
  // type and terms must match.
  const pending = pendingBox(room.get());
  const isSame = pending?.type === box.type && isSameOffer(pending.terms, box.terms);
  const isAgreed = standsProposed(room.get().messages, box.type === 'TutorFirstConfirm', box.terms);
  // This is more than a test: on a mismatch it also tells the user, either that the match was made
  // or that the proposal has changed. Callers only need to stop.
  if (!isSame) room.openDialog(isAgreed ? notice(roomText('matchsuccess')) : proposalChanged());
  return isSame;
};

const confirmNormalCaseSuccess = (room: Room, record: MatchCaseRecord, answer: ConfirmAnswer): void => {
  const subject = subjectClassOf(record);
  logEvents([
    'Funnel_Case_Step_4',
    `Funnel_Case${caseTypeOf(record)}_Step_4`,
    'Funnel_Case_Step_4a',
    `Funnel_Case_Step_4_${subject}`,
    `Funnel_Case_Step_4a_${subject}`,
  ]);
  room.apply({ kind: 'matched' });
  room.set({ afterFirstLesson: true, couponDetailConfirmed: answer.couponDetail ?? null });
  // Each side gets the other's number, and it goes into the notes only if the answer carries a
  // time.
  const phone = room.isTutor ? answer.studentPhone : answer.tutorPhone;
  addMatchNotes(room, answer.time ? phone : undefined);
  getUserPhoneNumber(room);
  markOpinionDue();
};

const confirmShortTermCaseSuccess = (room: Room, record: MatchCaseRecord, answer: ConfirmAnswer): void => {
  // The reply can already be matched although payment was asked for, and then the match is taken
  // at once. `kind` follows the spread so that no field of the answer can replace it.
  if (answer.Status === CaseStatus.matched) takeMatch(room, { ...answer, kind: 'matched' });
  else room.apply({ ...answer, kind: 'agreed' });
  logEvents(['C_Chatroom_WaitForPayment', `C_Chatroom_WaitForPayment_${subjectClassOf(record)}`]);
  if (!room.isTutor) return;
  if (record.isContinuedCase)
    logEvents(['C_Chatroom_WaitForPayment_Countine'], {
      UserType: 'TUTOR',
      Count: record.ContinuedCaseCount ?? 0,
    });
  else logEvents(['C_Chatroom_WaitForPayment_First'], { UserType: 'TUTOR' });
};

const sendAcceptance = async (
  room: Room,
  record: MatchCaseRecord,
  couponDetail: CouponDetail | null,
): Promise<void> => {
  // A case that is paid first only moves to awaiting payment; any other is matched by the
  // acceptance itself.
  const Status = paysFirst(record) ? CaseStatus.awaitingPayment : CaseStatus.matched;
  // A stored record that is already matched also counts as success, since a case paid first may
  // have moved beyond the status asked for.
  const accepted = await room.submit(
    () => askStatus(room, Status, couponDetail, (stored) => stored.Status === Status || isMatched(stored)),
    failsWith(room, confirmFailed),
  );
  if (!accepted) return;
  if (accepted.value.isOvertaken) return readRoom(room);
  // The coupon is kept only once the acceptance has gone through. `sendTakingBack` later sends
  // this same value.
  room.set({ couponDetail });
  (paysFirst(record) ? confirmShortTermCaseSuccess : confirmNormalCaseSuccess)(room, record, accepted.value);
  room.handles.list.current?.scrollTo();
};

/** Shows the letter of the other side's proposal, and accepts the proposal once the user confirms. */
export const accept = (room: Room, box: SystemItem): void => {
  const { caseDetail } = room.get();
  if (!caseDetail) return;
  // The letter shows the terms of the box that was pressed, and falls back to the case when the
  // box has none.
  openLetter(room, {
    title: roomText('confrimreq'),
    data: letterDataOf(box.terms ?? caseDetail, caseDetail),
    dialog: room.dialog.current,
    // The check runs on confirming, not on opening, because the proposal may be replaced while the
    // letter is being read.
    onConfirm: (coupon) => isStillPending(room, box) && sendAcceptance(room, caseDetail, coupon),
  });
};

const sendTakingBack = async (room: Room): Promise<void> => {
  const takenBack = await room.submit(() => askStatus(room, CaseStatus.talking, room.get().couponDetail), {
    onFailure(failure) {
      room.handles.toast.current?.startAlert(failureText(failure));
      return true;
    },
  });
  // `byTutor` names who took the step, not whose proposal it was, as refusing and withdrawing both
  // end here.
  if (takenBack?.value.isOvertaken) readRoom(room);
  else if (takenBack) room.apply({ kind: 'takenBack', byTutor: room.isTutor });
};

/** Withdraws the user's own proposal, or refuses the other side's. */
export const takeBack = (room: Room, box: SystemItem): void => {
  // True when both sides of the comparison agree: a tutor on `TutorFirstConfirm`, or a student on
  // `StudentFirstConfirm`. A tutor on `StudentFirstConfirm` gives false, so that is a refusal.
  const isOwn = (box.type === 'TutorFirstConfirm') === room.isTutor;
  AnalyticsManager.logEvent(isOwn ? 'C_Chatroom_Cancel_Confirm' : 'C_Chatroom_Reject');
  const close = () => room.dialog.current?.closeModal();
  room.openDialog(
    question({
      title: roomText(isOwn ? 'canceltu' : 'cancelreq'),
      disabledCloseModal: true,
      leftOnPress: close,
      rightOnPress() {
        // The question closes first, because the check may open a dialog of its own, which closing
        // afterwards would dismiss.
        close();
        if (isStillPending(room, box)) sendTakingBack(room);
      },
    }),
  );
};

/** Shows the letter again, with the terms now in force. */
export const showAgreedTerms = (room: Room, box: SystemItem): void => {
  const { caseDetail, couponDetailConfirmed } = room.get();
  if (!caseDetail) return;
  if (isQuickMatch(box.terms ?? {})) {
    room.handles.quickMatchDetail.current?.openModal();
    return;
  }
  // Terms come from the case here, not from the box as in `accept`. The confirmed coupon is placed
  // after the spread so that it wins over any price in the letter data.
  const data = {
    ...letterDataOf(caseDetail, caseDetail),
    couponPrice: couponDetailConfirmed?.Price ?? NO_COUPONS,
  };
  room.openDialog({
    title: roomText('tudetail'),
    content: getConfirmationLetterContent(room, data),
    padding: false,
  });
};
