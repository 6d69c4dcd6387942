import { AsyncStorageManager } from './AsyncStorageManager';
import { lastAddress } from './lastAddress';

const MOST_STORED = 20;

/** The kinds of drafts, and the keys under which they are stored. */
const KINDS = [
  'CHATROOM_DRAFT',
  'CHATROOM_UNSENT',
  'APPLICATION_DRAFT',
  'RATING_DRAFT',
  'EDITOR_DRAFT',
] as const;

/** Users who have deleted their account since the app was opened. */
const departed = new Set<string>();

const isKept = ([key]: [string, unknown]): boolean => !departed.has(key.split(/[ ,]/)[0] ?? '');

/**
 * Texts that users have begun to write, by a key that starts with the user's id. The newest are stored too, since a phone
 * may close the app as soon as another one is in front.
 */
export const createDrafts = <Draft>(storageKey: (typeof KINDS)[number]) => {
  let drafts = new Map<string, Draft>();
  const store = () => AsyncStorageManager.save(storageKey, [...drafts].filter(isKept).slice(-MOST_STORED));
  const loaded = AsyncStorageManager.get<[string, Draft][]>(storageKey)
    .then((stored) => {
      drafts = new Map([...(stored ?? []), ...drafts]);
    })
    .catch((error: unknown) => console.warn('Drafts could not be read', error));
  return {
    /** Resolves when the drafts stored before the last close have been read, or can't be. */
    loaded,
    keys: (): string[] => [...drafts.keys()],
    get: (key: string): Draft | undefined => drafts.get(key),
    keep(key: string, draft: Draft): void {
      drafts.delete(key);
      drafts.set(key, draft);
      store();
    },
    forget(key: string): void {
      drafts.delete(key);
      store();
    },
  };
};

/** Deletes what a user has written on this phone, together with the account: drafts, and the address of the last case. */
export const deleteDraftsOf = async (userId: number | null): Promise<void> => {
  departed.add(String(userId));
  await lastAddress.deleteOf(userId);
  for (const kind of KINDS) {
    const stored = await AsyncStorageManager.get<[string, unknown][]>(kind);
    await AsyncStorageManager.save(kind, stored?.filter(isKept));
  }
};
