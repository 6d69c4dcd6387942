import { goBack, goBackTo, navigate, showTabStart } from '@/managers/navigation';
import { isFromPush } from '@/managers/outsideParams';
import type { Room } from './Room';

/** Goes back one page, unless the user has left the room already. */
export const closeRoom = (room: Room): void => {
  if (room.isInFront()) goBack();
};

/** Closes the room and shows the first page of a main tab. */
export const leaveToTab = (
  room: Room,
  tab: 'ChatHistory' | 'ChatRoomHistory' | 'StudentAccountSummary',
): void => {
  closeRoom(room);
  if (tab === 'ChatHistory') showTabStart('AfterLoginTutorMain', tab);
  else showTabStart('AfterLoginStudentMain', tab);
};

/** Goes back to the page from which the room was opened. */
export const goBackPreviousPage = (room: Room): void => {
  if (!room.isInFront()) return;
  const { from, go_back_key } = room.inputs();
  const chats = room.isTutor ? 'ChatHistory' : 'ChatRoomHistory';
  if (from === 'fromTutorApplyCase') navigate('AfterLoginTutorMain');
  else if (from === 'RecomendTutor' || from === 'FromTutorInfo' || isFromPush(from)) leaveToTab(room, chats);
  else if (from === 'AccountTransactionListPage') goBack();
  else goBackTo(go_back_key);
};
