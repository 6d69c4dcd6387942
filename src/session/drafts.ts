import { createListeners } from '@/platform/listeners';
import { AsyncStorageManager } from './AsyncStorageManager';
import { lastAddress } from './lastAddress';

const STORAGE_KEY = 'DRAFTS';
/** More would take long to store, which happens at each letter. */
const MOST_STORED = 100;

const changes = createListeners();
/** The latest stand last. */
let held = new Map<string, unknown>();

const store = (): Promise<void> => {
  changes.notify();
  return AsyncStorageManager.save(STORAGE_KEY, [...held].slice(-MOST_STORED));
};

const loaded = AsyncStorageManager.get<[string, unknown][]>(STORAGE_KEY)
  .then((stored) => {
    held = new Map([...(stored ?? []), ...held]);
    changes.notify();
  })
  .catch((error: unknown) => console.warn('Drafts could not be read', error));

/** Names a draft of this user's. The next user of the phone doesn't see it. */
export const draftKey = (userId: number | null, name: string): string => `${userId} ${name}`;

/**
 * What users have written to somebody and not sent yet. It is stored at once, since a phone may close the app as soon as
 * another one is in front.
 */
export const drafts = {
  /** Resolves when the drafts of earlier starts have been read, or can't be. */
  loaded,
  subscribe: changes.subscribe,
  keys: (): string[] => [...held.keys()],
  get: <Draft>(key: string): Draft | undefined => held.get(key) as Draft | undefined,
  keep(key: string, draft: unknown): void {
    held.delete(key);
    held.set(key, draft);
    store();
  },
  forget(key: string): void {
    if (held.delete(key)) store();
  },
};

/** Deletes what a user has written on this phone, together with the account: drafts, and the address of the last case. */
export const deleteDraftsOf = async (userId: number | null): Promise<void> => {
  await loaded;
  held = new Map([...held].filter(([key]) => !key.startsWith(draftKey(userId, ''))));
  await Promise.all([store(), lastAddress.deleteOf(userId)]);
};
