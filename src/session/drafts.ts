import { AsyncStorageManager } from './AsyncStorageManager';

const MOST_STORED = 20;

/**
 * Texts that users have begun to write, by key. The newest are stored too, since a phone may close the app as soon as
 * another one is in front.
 */
export const createDrafts = <Draft>(storageKey: string) => {
  let drafts = new Map<string, Draft>();
  const store = () => AsyncStorageManager.save(storageKey, [...drafts].slice(-MOST_STORED));
  const loaded = AsyncStorageManager.get<[string, Draft][]>(storageKey).then((stored) => {
    drafts = new Map([...(stored ?? []), ...drafts]);
  });
  return {
    /** Resolves when the drafts stored before the last close have been read. */
    loaded,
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
