import { ask } from '@/net/ask';
import type { Id } from '@/net/envelope';
import type { NicknameRow } from '@/net/records';
import { requests } from '@/net/requests';
import { createListeners } from '@/platform/listeners';

/** Nickname, last login and ban of a user; nothing until they have come. */
export type NicknameOf = (id: Id | null | undefined) => NicknameRow | undefined;

/** The names that one list has learnt. Each user is asked for once, or again after a failure. */
export const createNicknames = () => {
  const changes = createListeners();
  const asked = new Set<number>();
  const known = new Map<number, NicknameRow>();
  const reader = (): NicknameOf => (id) => known.get(Number(id));
  let nicknameOf = reader();

  return {
    subscribe: changes.subscribe,
    /** A new function after every change, so that what depends on it is drawn again. */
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
    /** The next load asks for everybody; the names stay on show meanwhile. */
    expire: () => asked.clear(),
  };
};
