import { useLoad } from '@/components/loading/useLoad';
import { sameId } from '@/data/lookup';
import { ask } from '@/net/ask';
import { requests } from '@/net/requests';

const capitalized = (name: string): string => name.charAt(0).toUpperCase() + name.slice(1);

/** The other party's name, at first `knownName`, and whether they are banned. A null `id` loads nothing. */
export const useOtherParty = (id: number | null, knownName = '') => {
  const names = useLoad(() => ask(requests.getNickname({ ID: [Number(id)] })), {
    key: id,
    enabled: id !== null,
  });
  const row = names.value?.find((other) => sameId(other.ID, id));
  return {
    name: row?.Nickname ? capitalized(row.Nickname) : knownName,
    isBanned: row?.BanInfo?.Banned === true,
  };
};
