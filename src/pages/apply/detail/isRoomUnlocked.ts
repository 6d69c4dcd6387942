import { ask } from '@/net/ask';
import { requests } from '@/net/requests';
import { AppStatusManager } from '@/session/AppStatusManager';

/** Whether the tutor has accepted the student's invitation: that unlocks their chatroom. */
export const isRoomUnlocked = async (CID: number): Promise<boolean> => {
  const rooms = await ask(requests.getMatchCase({ CID, TID: Number(AppStatusManager.getId()) }));
  return rooms.kind === 'done' && rooms.value[0]?.isTutorSideLocked === false;
};
