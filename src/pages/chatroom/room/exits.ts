import { goBack, goBackTo, goBackToFirst, showTabStart } from '@/managers/navigation';
import { isFromPush } from '@/managers/outsideParams';
import type { Room } from './Room';

/** One page back, unless the room has been left already. */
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

/** Leaves the room by the way that it was opened. */
export const goBackPreviousPage = (room: Room): void => {
  if (!room.isInFront()) return;
  const { from, go_back_key } = room.inputs();
  const chats = room.isTutor ? 'ChatHistory' : 'ChatRoomHistory';
  if (from === 'fromTutorApplyCase') goBackToFirst();
  else if (from === 'RecomendTutor' || from === 'FromTutorInfo' || isFromPush(from)) leaveToTab(room, chats);
  else if (from === 'AccountTransactionListPage') goBack();
  else goBackTo(go_back_key);
};
