/*
 * Ends a match from inside the room: the tutor refuses it, or the student cancels or complains.
 * cancelCase chooses the path by role, and complain joins the student's path, where sendLeaving
 * reduces the outcome to a few ends that leaveAsStudent turns into dialogs. Requests run inside
 * room.submit, with failsWith supplying the failure dialog, so the code after it deals with
 * results alone.
 */
import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import { failureNotice } from '@/components/dialogs/failureNotice';
import { notice } from '@/components/dialogs/notice';
import { t } from '@/i18n/Translations';
import { navigate } from '@/managers/navigation';
import { isShortTermCourse, isTeaching, paysFirst } from '@/marketplace/case/caseRules';
import { searchParamsOf } from '@/marketplace/case/openers';
import { FileUploadManager } from '@/net/FileUploadManager';
import { type Failure, failureCode, failureText, mayStand } from '@/net/failureText';
import { CaseStatus, type MatchCaseRecord, type RejectReason } from '@/net/records';
import { requests } from '@/net/requests';
import { done, type Result } from '@/net/results';
import { isRefundable } from '@/pages/confirmcase/more/lessonsTaken';
import { serverTime } from '@/platform/clock';
import { startsWithinADay } from '../model/caseTypeRules';
import { askStep } from '../room/askStep';
import { failsWith } from '../room/dialogs';
import { closeRoom, goBackPreviousPage, leaveToTab } from '../room/exits';
import { logEvents, logTap, type Room } from '../room/Room';
import { readRoom } from '../room/reading';
import { roomText } from '../roomText';

/** The case is cancelled, but staff must work out the refund. */
const REFUND_BY_STAFF = -1317;

/**
 * What goes with a departure. The tutor's path uses RejectReason alone; the other fields matter
 * just for the student.
 */
interface Leaving {
  RejectReason: RejectReason;
  LessonCompleted?: number;
  HasComplain?: boolean;
  /** The picture that shows how many lessons were taken. */
  proof?: string;
}

const leaveAsTutor = async (room: Room, RejectReason: RejectReason): Promise<void> => {
  const request = requests.tutorRejectCase({
    ID: room.ids.CID,
    RejectReason,
    isTutorRejectCount: room.get().isShowTutorRejectCount === true,
  });
  // The test passes once the record itself says cancelledByTutor. A failure for which mayStand
  // holds is shown in its own words, and the flat statement that cancelling failed is kept for the
  // others.
  const left = await room.submit(
    () => askStep(room, request, ({ Status }) => Status === CaseStatus.cancelledByTutor),
    failsWith(room, (failure) =>
      notice(t('General.reminder'), mayStand(failure) ? failureText(failure) : roomText('cancelfail')),
    ),
  );
  if (!left) return;
  logEvents(['Funnel_Tutor_Step_6b', 'C_Tutor_Chatroom_Reject_Confirm']);
  // The change is applied to the room directly, whereas the student's path reads the room again.
  // It comes before the dialog, whose button then takes the tutor out of the room.
  room.apply({ kind: 'cancelledByTutor', RejectReason });
  room.openDialog({
    ...notice(t('General.reminder'), roomText('cancelsucc')),
    middleOnPress: () => goBackPreviousPage(room),
  });
};

const whereNext = (room: Room, record: MatchCaseRecord, content: string): AlertsModalOptions => ({
  title: t('General.reminder'),
  content,
  topWord: roomText('choseothertutor'),
  topOnPress() {
    closeRoom(room);
    navigate('SearchCase', searchParamsOf(record));
  },
  bottomWord: roomText('checkwallet'),
  bottomOnPress: () => leaveToTab(room, 'StudentAccountSummary'),
});

/**
 * These ends travel inside a done result, apart from ordinary failures. With 'refundByStaff' the
 * case is cancelled too; with 'proofFailed' no cancellation has been requested.
 */
type StudentsEnd = 'left' | 'refundByStaff' | 'proofFailed';

const sendLeaving = async (
  room: Room,
  { proof, HasComplain = false, ...fields }: Leaving,
): Promise<Result<StudentsEnd>> => {
  const { ids } = room;
  // The proof goes first, so a failed upload stops here and leaves the match as it was.
  if (proof && (await FileUploadManager.uploadMultiRejectCaseRef([proof], ids.CID, ids.TID)).kind !== 'done')
    return done('proofFailed');
  // What counts as success depends on the errand. A complaint needs HasComplain on the record,
  // whatever its Status, while a plain cancellation needs cancelledByStudent.
  const answer = await askStep(
    room,
    requests.studentRejectCase({ ...ids, ...fields, HasComplain }),
    (record) => (HasComplain ? Boolean(record.HasComplain) : record.Status === CaseStatus.cancelledByStudent),
  );
  if (answer.kind === 'done') return done('left');
  // This code arrives as a failure although the case is cancelled. Turning it into a done result
  // keeps submit from treating it as a failure, so the student isn't told that cancelling failed.
  return failureCode(answer) === REFUND_BY_STAFF ? done('refundByStaff') : answer;
};

const leaveAsStudent = async (room: Room, record: MatchCaseRecord, leaving: Leaving): Promise<void> => {
  const failed = (failure: Failure) => ({
    ...failureNotice(roomText(leaving.HasComplain ? 'reporttutorfail' : 'canceltutorfail'), failure),
    cancel: room.inputs().onCancelFailed,
  });
  const end = (await room.submit(() => sendLeaving(room, leaving), failsWith(room, failed)))?.value;
  // Without a result from submit there is nothing to follow up: the room isn't read again and no
  // success is logged.
  if (!end) return;
  if (end === 'proofFailed') return room.openDialog(notice(t('General.error'), roomText('proofFailed')));

  // Both ends that get this far have changed the case on the server, so the room is read again.
  // The reading isn't awaited, and the dialog opens meanwhile.
  readRoom(room);
  const success = roomText(leaving.HasComplain ? 'reporttutorsuc' : 'canceltutorsuc');
  // This end returns before the events below, so a refund left to staff logs neither of them.
  if (end === 'refundByStaff')
    return room.openDialog({
      ...whereNext(room, record, `${success}\n${roomText('phrase31')}`),
      cancelable: false,
    });
  logEvents(['Funnel_Student_Step_5b']);
  logTap(room, 'Reject_Confirm');
  // The record passed in dates from before the cancellation. The room's own may already show the
  // case as cancelled, so these questions must not be put to that one.
  const outcome =
    isTeaching(record) && isRefundable(record) ? `${success}\n${roomText('phrase30')}` : success;
  // A short-term course that was being taught leads on to another tutor or the wallet. In other
  // cases a plain notice leads to the chat history.
  room.openDialog(
    isShortTermCourse(record) && isTeaching(record)
      ? whereNext(room, record, outcome)
      : {
          ...notice(t('General.reminder'), outcome),
          cancelable: false,
          cancel: () => leaveToTab(room, 'ChatRoomHistory'),
        },
  );
};

/** The tutor refuses the case, or the student cancels it. */
export const cancelCase = (room: Room, leaving: Leaving): void => {
  const { caseDetail } = room.get();
  if (!caseDetail) return;
  // The first branch is for students alone. For everyone else the start time decides, measured by
  // the server's clock: a case that starts within a day is logged as Reject_24.
  if (!room.isTutor && paysFirst(caseDetail)) logTap(room, 'Reject_ShortTerm');
  else logTap(room, startsWithinADay(caseDetail, serverTime()) ? 'Reject_24' : 'Reject');
  if (room.isTutor) leaveAsTutor(room, leaving.RejectReason);
  else leaveAsStudent(room, caseDetail, leaving);
};

/** Opens the sheet for a complaint. A room takes only one. */
export const beginComplaint = ({ get, handles, openDialog }: Room): void => {
  if (get().caseDetail?.HasComplain)
    openDialog({ title: roomText('alreadyComplainTutor'), middleWord: t('General.confirm') });
  else handles.complaint.current?.openModal();
};

/** The student's complaint, which also ends a match that is still running. */
export const complain = (room: Room, RejectReason: RejectReason, LessonCompleted?: number): void => {
  const { caseDetail } = room.get();
  // Does nothing for a tutor or before the case is loaded. HasComplain then selects the
  // complaint's wording and its test for success in the shared path.
  if (caseDetail && !room.isTutor)
    leaveAsStudent(room, caseDetail, { RejectReason, LessonCompleted, HasComplain: true });
};
