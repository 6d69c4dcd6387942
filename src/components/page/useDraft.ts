import { useSyncExternalStore } from 'react';
import { AppStatusManager } from '@/session/AppStatusManager';
import { draftKey, drafts } from '@/session/drafts';

/**
 * What the user is writing to somebody. It stays until it is set to `empty`, also when the phone closes the app. Pass the
 * setter a function of the latest draft where it may be called late, as by an editor on another page.
 */
export const useDraft = <Draft>(name: string, empty: Draft) => {
  const key = draftKey(AppStatusManager.getId(), name);
  const latest = (): Draft => drafts.get<Draft>(key) ?? empty;
  const draft = useSyncExternalStore(drafts.subscribe, latest);
  const setDraft = (next: Draft | ((latest: Draft) => Draft)): void => {
    const changed = next instanceof Function ? next(latest()) : next;
    if (changed === empty) drafts.forget(key);
    else drafts.keep(key, changed);
  };
  return [draft, setDraft] as const;
};
