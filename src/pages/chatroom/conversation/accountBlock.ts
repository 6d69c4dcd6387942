import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { LoginManager } from '@/managers/LoginManager';
import { startOver } from '@/managers/navigation';
import { askRepeatable } from '@/net/askRepeatable';
import { requests } from '@/net/requests';
import { WebSocketManager } from '@/net/WebSocketManager';
import type { Room } from '../room/Room';

const BLOCKED_FOR_LEAK = -3;
const UNTIL_LIFTED = -1;

/** Blocks the tutor who has sent a number before the match. Leaving the room doesn't stop it. */
export const updateAccountBlockUser = async (room: Room): Promise<void> => {
  const account = await askRepeatable(requests.getAccountInfo(['BlacklistCount']));
  if (account.kind !== 'done') return;
  const blocked = await askRepeatable(
    requests.updateAccountInfo({
      Block: BLOCKED_FOR_LEAK,
      BlacklistCount: (account.value?.[0]?.BlacklistCount ?? 0) + 1,
      InitUnBlockTime: UNTIL_LIFTED,
      BlockedCID: room.ids.CID,
    }),
  );
  if (blocked.kind === 'done') room.set({ showPenalty: true });
};

/** The way out of the penalty popup, which the server isn't told of. */
export const logout = (room: Room): void => {
  room.set({ showPenalty: false });
  AnalyticsManager.logEvent('C_Tutor_Penalty_Leave');
  LoginManager.resetLoginInfo();
  WebSocketManager.disconnectWebSocket();
  startOver('StartPage');
};
