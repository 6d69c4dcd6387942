import { useNicknames } from '@/marketplace/account/useNicknames';

const capitalized = (name: string): string => name.charAt(0).toUpperCase() + name.slice(1);

/** The other party's name, at first `knownName`, and whether they are banned. A null `id` loads nothing. */
export const useOtherParty = (id: number | null, knownName = '') => {
  const row = useNicknames([id])(id);
  return {
    name: row?.Nickname ? capitalized(row.Nickname) : knownName,
    isBanned: row?.BanInfo?.Banned === true,
  };
};
