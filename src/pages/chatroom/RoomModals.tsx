/*
 * Mounts the sheets, dialogs and viewers of a chatroom and ties them to the room from the context.
 * Most are opened through refs in room.handles, others by flags in the room state, and their
 * answers go back into functions that take the room. What needs a record stays unmounted until one
 * is there. Since nothing here keeps the result of a sheet, the room state remains the one source
 * for what they show.
 */
import { Fragment, useEffect, useState } from 'react';
import { Alerts } from '@/components/dialogs/Alerts';
import { ModalImagePreview } from '@/components/media/ModalImagePreview';
import { ModalPDFReader } from '@/components/media/ModalPDFReader';
import type { Waiting } from '@/components/page/useSubmit';
import { CaseType } from '@/data/caseKinds';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { ModalPopupPenalty } from '@/marketplace/account/ModalPopupPenalty';
import {
  caseTypeOf,
  isBeingArranged,
  isClosed,
  isManualCase,
  isShortTermCourse,
  isTeaching,
} from '@/marketplace/case/caseRules';
import { ModalConfirmCase } from '@/pages/confirmcase/arrangement/ModalConfirmCase';
import { ModalConfirmCaseDateTime } from '@/pages/confirmcase/arrangement/ModalConfirmCaseDateTime';
import { ModalConfirmCaseTypeFive } from '@/pages/confirmcase/arrangement/ModalConfirmCaseTypeFive';
import { ModalCaseDetailChange } from '@/pages/confirmcase/detail/ModalCaseDetailChange';
import { ModalChatroomCaseDetail } from '@/pages/confirmcase/detail/ModalChatroomCaseDetail';
import { ModalChatroomSpeedDatingCaseDetail } from '@/pages/confirmcase/detail/ModalChatroomSpeedDatingCaseDetail';
import { CancelReasons } from '@/pages/confirmcase/more/CancelReasons';
import { ModalChatroomComplain } from '@/pages/confirmcase/more/ModalChatroomComplain';
import { ModalChatroomMore } from '@/pages/confirmcase/more/ModalChatroomMore';
import { ModalChatroomPhoneSave } from '@/pages/confirmcase/phone/ModalChatroomPhoneSave';
import { ModalChatroomContinueTuition } from '@/pages/confirmcase/renewal/ModalChatroomContinueTuition';
import { ModalChatroomSteps } from '@/pages/confirmcase/steps/ModalChatroomSteps';
import { StudentFloatingButton } from '@/pages/confirmcase/steps/StudentFloatingButton';
import { penalty } from '@/session/penalty';
import {
  changeFromDetail,
  chooseLessonTime,
  confirmFromDetail,
  maySave,
  takeArrangement,
} from './confirming/proposing';
import { chatroomMore, showCaseDetail } from './leaving/chatroomMore';
import { complain } from './leaving/leaveMatch';
import { continueTuition } from './lessons/renewal';
import { isAbleToConfirmCase } from './model/confirmStep';
import { closeRoom } from './room/exits';
import { useRecord, useRoom, useRoomState } from './room/Room';
import { refreshRecord } from './room/reading';

const HelpButton = () => {
  const { isTutor } = useRoom();
  const record = useRecord();
  if (!record) return null;
  // Tutors get the button on cases of the type olderFixedCharge until these close; students get it
  // on short-term courses, closed or not.
  const isOffered = isTutor
    ? record.CaseType === CaseType.olderFixedCharge && !isClosed(record)
    : isShortTermCourse(record);
  const goToFAQMain = () => {
    AnalyticsManager.logEvent(isTutor ? 'C_TUTOR_ChatRoom_QAbutton' : 'C_Student_ChatRoom_QAbutton');
    // For a student the spread of false adds nothing, so the page opens without a caseType.
    navigate('FAQMain', { name: 'FAQMain', ...(isTutor && { caseType: record.CaseType }) });
  };
  return isOffered && <StudentFloatingButton goToFAQMain={goToFAQMain} />;
};

/** What always floats over the conversation. */
export const FloatingPieces = () => {
  const room = useRoom();
  // The steps sheet is mounted even while the record is undefined, unlike the sheets below, and
  // asks for a fresh record when it opens.
  return (
    <>
      <ModalChatroomSteps
        ref={room.handles.steps}
        caseDetail={useRecord()}
        onOpen={() => refreshRecord(room)}
        showCaseDetail={() => showCaseDetail(room)}
      />
      <HelpButton />
    </>
  );
};

const ArrangementModals = ({ waiting }: { waiting: Waiting }) => {
  const room = useRoom();
  const record = useRecord();
  // Compared with true so that a flag that was never set reads as false, which gives the sheet a
  // plain boolean.
  const isShowConfirmCase = useRoomState((state) => state.isShowConfirmCase === true);
  const isShowConfirmDateTime = useRoomState((state) => state.isShowConfirmDateTime === true);
  // Whether the case can be confirmed depends on the messages as well as on the record, so it is
  // worked out from the whole state. Without a record it is false and the rule isn't asked.
  const isAble = useRoomState(
    ({ caseDetail, messages }) =>
      caseDetail !== undefined && isAbleToConfirmCase(caseDetail, messages, room.isTutor),
  );
  // False both before the record has come and after the case has closed.
  const isOpen = record !== undefined && !isClosed(record);
  useEffect(() => {
    // The flag lives in the room state and outlasts this component's sheets. If the case closes
    // while the lesson times are being chosen, the flag has to be cleared here, or the sheet would
    // stay up over a closed case.
    if (!isOpen) room.set({ isShowConfirmDateTime: false });
  }, [room, isOpen]);
  // Must stay below the hooks above, as React needs the same hooks in the same order on each
  // render, with or without a record.
  if (!record) return null;
  // Both arrangement forms end in takeArrangement, but only ModalConfirmCaseTypeFive hands over a
  // dialog of its own as well. Changed details take another way: they are applied to the room as a
  // 'changed' event, after maySave has had its say on the terms.
  return (
    <>
      <ModalChatroomCaseDetail
        ref={room.handles.caseDetail}
        data={record}
        isConfirmDisplay={isAble}
        changeCase={() => changeFromDetail(room)}
        confirmCase={() => confirmFromDetail(room)}
      />
      <ModalCaseDetailChange
        ref={room.handles.change}
        data={record}
        maySave={(terms) => maySave(room, terms)}
        setValue={(fields) => room.apply({ kind: 'changed', fields })}
      />
      <ModalChatroomSpeedDatingCaseDetail ref={room.handles.quickMatchDetail} data={record} />
      <ModalConfirmCase
        ref={room.handles.form}
        caseDetail={record}
        setValue={(arrangement) => takeArrangement(room, arrangement)}
      />
      <ModalConfirmCaseDateTime
        visible={isShowConfirmDateTime}
        caseType={caseTypeOf(record)}
        lessonGroup={record.LessonDateTime}
        waiting={waiting}
        onRequestClose={() => room.set({ isShowConfirmDateTime: false })}
        setValue={(lessons) => chooseLessonTime(room, lessons)}
      />
      <ModalConfirmCaseTypeFive
        visible={isShowConfirmCase}
        caseDetail={record}
        waiting={waiting}
        onRequestClose={() => room.set({ isShowConfirmCase: false })}
        setValue={(arrangement, dialog) => takeArrangement(room, arrangement, dialog)}
      />
    </>
  );
};

const MenuModals = () => {
  const room = useRoom();
  const record = useRecord();
  if (!record) return null;
  // The chosen reasons return through chatroomMore as the action cancelCase, so cancelling runs
  // through the same function as the choices of the More sheet.
  return (
    <>
      <ModalChatroomMore
        ref={room.handles.more}
        caseDetail={record}
        setValue={(choice) => chatroomMore(room, choice)}
      />
      <CancelReasons
        ref={room.handles.reasons}
        setValue={(reasons) => chatroomMore(room, { action: 'cancelCase', reasons })}
      />
      <ModalChatroomComplain
        ref={room.handles.complaint}
        caseDetail={record}
        setValue={(reason, lessonsTaken) => complain(room, reason, lessonsTaken)}
      />
      <ModalChatroomContinueTuition
        ref={room.handles.renewal}
        continueTuition={(numOfClass) => continueTuition(room, numOfClass)}
      />
    </>
  );
};

/** A blocked tutor goes on with the lessons that students have confirmed, but writes to no others. */
const Penalty = () => {
  const room = useRoom();
  const record = useRecord();
  // Read once, when this component mounts. A penalty that comes while the room is open leaves
  // isClosable false; one that was there before makes it true.
  const [wasBlocked] = useState(() => penalty.current() !== undefined);
  // Shown only for a record that is being arranged, not yet taught and not matched by staff. While
  // the record is undefined the popup is held back, since none of this can be judged.
  return (
    <ModalPopupPenalty
      showPenalty={
        record !== undefined && isBeingArranged(record) && !isTeaching(record) && !isManualCase(record)
      }
      isClosable={wasBlocked}
      onClose={() => closeRoom(room)}
    />
  );
};

/** Dialogs, sheets and viewers, which draw nothing until they are opened. */
export const RoomModals = ({ otherName, waiting }: { otherName: string; waiting: Waiting }) => {
  const room = useRoom();
  const picture = useRoomState((state) => state.urlModalImage);
  const phoneNumber = useRoomState((state) => state.otherPhone);
  // Serves as the key of the fragment below: a new value remounts the sheets in it, which drops
  // whatever they had open or typed in. The picture viewer, the toast and the penalty stand
  // outside and survive. Remounting doesn't clear flags in the room state, so a sheet shown by
  // such a flag comes back unless the flag is reset too.
  const closings = useRoomState((state) => state.closings);
  return (
    <>
      <Fragment key={closings}>
        <ArrangementModals waiting={waiting} />
        <MenuModals />
        <ModalChatroomPhoneSave ref={room.handles.phone} phoneNumber={phoneNumber} otherName={otherName} />
        <ModalPDFReader ref={room.handles.pdfReader} />
      </Fragment>
      <ModalImagePreview
        visible={picture !== undefined}
        image={picture ?? ''}
        onRequestClose={() => room.set({ urlModalImage: undefined })}
      />
      <Alerts ref={room.handles.toast} />
      {room.isTutor && <Penalty />}
    </>
  );
};
