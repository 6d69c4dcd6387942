/*
 * Opens the More sheet of a room and carries out what is chosen there. openMore builds the sheet's
 * entries from the room's record, and the choice then reaches chatroomMore, which passes it to a
 * helper here, to the code for leaving a match, or to a navigation.
 */
import { navigate } from '@/managers/navigation';
import { isClosed, isQuickMatch, isShortTermCourse } from '@/marketplace/case/caseRules';
import { requests } from '@/net/requests';
import type { MoreChoice } from '@/pages/confirmcase/more/ModalChatroomMore';
import { serverTime } from '@/platform/clock';
import { getMoreOption } from '../model/moreMenu';
import { askStep } from '../room/askStep';
import { logTap, type Room } from '../room/Room';
import { openUpToDate, refreshRecord } from '../room/reading';
import { contactCSSupport } from '../room/support';
import { roomText } from '../roomText';
import { beginComplaint, cancelCase } from './leaveMatch';

export const openMore = (room: Room): Promise<void> =>
  openUpToDate(room, (record) => {
    const entries = getMoreOption(record, room.isTutor, serverTime());
    // The check looks at the record handed in by openUpToDate, so a case found closed at that
    // point gets no sheet.
    if (!isClosed(record)) room.handles.more.current?.openModal(entries);
  });

export const showCaseDetail = (room: Room): void => {
  const { get, handles } = room;
  const isQuick = isQuickMatch(get().caseDetail ?? {});
  (isQuick ? handles.quickMatchDetail : handles.caseDetail).current?.openModal();
  // Comes after the sheet is opened and isn't awaited, so the sheet doesn't wait for it.
  refreshRecord(room);
};

const extendDeadline = async (room: Room, ExtendDay: number): Promise<void> => {
  const { CID, TID } = room.ids;
  logTap(room, 'Extend_Confirm', { day: ExtendDay });
  const request = requests.updateMatchCase({ CID, TID, ExtendDay });
  // The test describes the wanted end state: when 3 days are asked for, a record whose ExtendDay
  // is 3 passes. The room's own record is changed only after submit gives a result, so a failed
  // request leaves the old deadline in place.
  if (await room.submit(() => askStep(room, request, (record) => record.ExtendDay === ExtendDay)))
    room.apply({ kind: 'changed', fields: { ExtendDay } });
};

const askForHelp = (room: Room): void => {
  const isCourseTutor = room.isTutor && isShortTermCourse(room.get().caseDetail ?? {});
  logTap(room, 'CS_Support');
  contactCSSupport(room, roomText(isCourseTutor ? 'courseQuestion' : 'needHelp'));
};

/** Runs the action chosen in the More sheet. */
export const chatroomMore = (room: Room, choice: MoreChoice): void => {
  // Actions that ask the server are started without being awaited, so this returns before their
  // outcome is known.
  switch (choice.action) {
    case 'casedetail':
      showCaseDetail(room);
      break;
    case 'extendTime':
      extendDeadline(room, choice.days);
      break;
    case 'cancelCase':
      cancelCase(room, { RejectReason: choice.reasons });
      break;
    case 'cancelCaseShortTerm':
      // Unlike a plain cancel, this carries the number of lessons taken and a picture as proof,
      // which is uploaded before the case is cancelled.
      cancelCase(room, {
        RejectReason: choice.reasons,
        LessonCompleted: choice.lessonComplete,
        proof: choice.rejectRefUri,
      });
      break;
    case 'record':
      logTap(room, 'Purchase_Record');
      navigate('AccountTransactionList', { TID: room.ids.TID, CID: room.ids.CID });
      break;
    case 'help':
      askForHelp(room);
      break;
    case 'tutorrule':
      navigate('TutorCourseTermsConditionPage');
      break;
    case 'reportTutor':
      beginComplaint(room);
      break;
  }
};
