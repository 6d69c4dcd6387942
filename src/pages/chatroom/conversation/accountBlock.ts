import { askRepeatable } from '@/net/askRepeatable';
import { requests } from '@/net/requests';
import { AccountBlock, penalty } from '@/session/penalty';
import type { Room } from '../room/Room';

const UNTIL_LIFTED = -1;

/** Blocks the tutor who has sent a number before the match, also when the room is left meanwhile. */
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
  if (blocked.kind === 'done') penalty.set(room.userID, AccountBlock.forLeak);
};
