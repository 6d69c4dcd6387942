import { askRepeatable } from '@/net/askRepeatable';
import { requests } from '@/net/requests';
import { AccountBlock, penalty } from '@/session/penalty';
import type { Room } from '../room/Room';

const UNTIL_LIFTED = -1;

/** Blocks a tutor who has sent a phone number before the match, even if the tutor leaves the room meanwhile. */
export const updateAccountBlockUser = async (room: Room): Promise<void> => {
  const account = await askRepeatable(requests.getAccountInfo(['BlacklistCount']));
  if (account.kind !== 'done') return;
  const blocked = await askRepeatable(
    requests.updateAccountInfo({
      Block: AccountBlock.forLeak,
      BlacklistCount: (account.value?.[0]?.BlacklistCount ?? 0) + 1,
      InitUnBlockTime: UNTIL_LIFTED,
      BlockedCID: room.ids.CID,
    }),
  );
  if (blocked.kind !== 'done') return;
  penalty.set(room.userID, AccountBlock.forLeak);
  if (!room.isInFront()) penalty.tell();
};
