import { useLoad } from '@/components/loading/useLoad';
import { sameId } from '@/data/lookup';
import { ask } from '@/net/ask';
import type { NicknameRow } from '@/net/records';
import { requests } from '@/net/requests';
import { done, type Result } from '@/net/results';

const capitalized = (name: string): string => name.charAt(0).toUpperCase() + name.slice(1);

/** The other party's name, at first `knownName`, and whether they are banned. A null `id` loads nothing. */
export const useOtherParty = (id: number | null, knownName = '') => {
  const names = useLoad(() => ask(requests.getNickname({ ID: [Number(id)] })), {
    key: id,
    on: 'focus',
    enabled: id !== null,
  });
  const rowIn = (rows?: NicknameRow[]) => rows?.find((row) => sameId(row.ID, id));
  const isBannedIn = (rows?: NicknameRow[]) => rowIn(rows)?.BanInfo?.Banned === true;
  const nickname = rowIn(names.value)?.Nickname;
  return {
    name: nickname ? capitalized(nickname) : knownName,
    isBanned: isBannedIn(names.value),
    /** Asks again. If the server refuses to say, its last answer counts. */
    async isBannedNow(): Promise<Result<boolean>> {
      await names.reload();
      const { value, failed } = await names.settled();
      return failed?.failure.kind === 'noConnection' ? failed.failure : done(isBannedIn(value));
    },
  };
};
