/*
 * Keeps one search filter per user in a single stored object, with a list of the user ids beside
 * the entries. Reading completes and tidies an entry; saving rewrites the whole object.
 */
import { AppStatusManager } from '@/session/AppStatusManager';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';
import { readLevel } from '../subjectKinds';
import { emptyFilter, type SearchFilter, withSubjects } from './searchFilter';

const KEY = 'StudentFilter';
const GUEST = 0;

/** A filter counts only if `key` lists its user. */
interface SavedFilters {
  key?: number[];
  [user: number]: Partial<SearchFilter> | undefined;
}

/**
 * Falls back to GUEST also when a logged-in user has no id yet.
 */
const user = () => (AppStatusManager.isUserLogin() && AppStatusManager.getId()) || GUEST;
const stored = (): SavedFilters => AsyncStorageManager.getCache<SavedFilters>(KEY) ?? {};

/** The last filter of each user of this phone. */
export const savedFilter = {
  read(): SearchFilter | undefined {
    const entry = stored().key?.includes(user()) ? stored()[user()] : undefined;
    if (!entry) return undefined;
    const level = readLevel(entry.level);
    // Defaults come first, so fields absent from the entry are still defined.
    return withSubjects({ ...emptyFilter(), ...entry, level: level ? [level] : undefined }, entry.subject);
  },

  save(filter: SearchFilter): void {
    // The Set lists a returning user once: [7] becomes [7, 9] for user 9 and then stays so.
    const key = [...new Set([...(stored().key ?? []), user()])];
    // The other users' entries are copied over, since save replaces everything under KEY.
    const entries = key.map((id) => [id, id === user() ? filter : stored()[id]]);
    AsyncStorageManager.save(KEY, { key, ...Object.fromEntries(entries) });
  },
};
