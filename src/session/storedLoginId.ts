import { keyValueStore } from '@/platform/keyValueStore';
import { createListeners } from '@/platform/listeners';
import { AppStatusManager } from './AppStatusManager';

const saves = createListeners<[loginId: string]>();

const key = () => `LoginID_${AppStatusManager.getUserType()}`;

/** The login name that the login page shows for the current role, stored in plain text as it was typed. */
export const storedLoginId = {
  read: (): Promise<string | null> => keyValueStore.get(key()),
  save(loginId: string): Promise<void> {
    saves.notify(loginId);
    return keyValueStore.set(key(), loginId);
  },
  onSave: saves.subscribe,
};
