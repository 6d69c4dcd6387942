import { AsyncStorageManager } from './AsyncStorageManager';

const MOST_STORED = 20;

/**
 * What users have begun to write, by key. The latest outlive the process, which a phone may end as soon as another app
 * is in front.
 */
export const createDrafts = <Draft>(storageKey: string) => {
  let drafts = new Map<string, Draft>();
  const store = () => AsyncStorageManager.save(storageKey, [...drafts].slice(-MOST_STORED));
  const loaded = AsyncStorageManager.get<[string, Draft][]>(storageKey).then((stored) => {
    drafts = new Map([...(stored ?? []), ...drafts]);
  });
  return {
    /** Ends once those of the last run are there. */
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
