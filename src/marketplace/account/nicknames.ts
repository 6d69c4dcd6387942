import { ask } from '@/net/ask';
import type { Id } from '@/net/envelope';
import type { NicknameRow } from '@/net/records';
import { requests } from '@/net/requests';
import { createListeners } from '@/platform/listeners';

/** Returns nickname, last login and ban of a user; undefined until they are loaded. */
export type NicknameOf = (id: Id | null | undefined) => NicknameRow | undefined;

/** Loads the names of the users in a list. Each user is asked for once, and again if that failed. */
export const createNicknames = () => {
  const changes = createListeners();
  const asked = new Set<number>();
  const known = new Map<number, NicknameRow>();
  const reader = (): NicknameOf => (id) => known.get(Number(id));
  let nicknameOf = reader();

  return {
    subscribe: changes.subscribe,
    /** A new function after each change, so that React draws what depends on it again. */
    getReader: () => nicknameOf,
    async load(ids: readonly (Id | null | undefined)[]): Promise<void> {
      const wanted = [...new Set(ids.map(Number))].filter((id) => id > 0 && !asked.has(id));
      if (wanted.length === 0) return;
      for (const id of wanted) asked.add(id);
      const outcome = await ask(requests.getNickname({ ID: wanted }));
      if (outcome.kind !== 'done') {
        for (const id of wanted) asked.delete(id);
        return;
      }
      for (const row of outcome.value) known.set(row.ID, row);
      nicknameOf = reader();
      changes.notify();
    },
    /** Makes the next `load` ask for all users again. Until then the known names are shown. */
    expire: () => asked.clear(),
  };
};
