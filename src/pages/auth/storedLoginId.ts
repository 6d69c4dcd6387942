import { keyValueStore } from '@/platform/keyValueStore';
import { AppStatusManager } from '@/session/AppStatusManager';

const key = () => `LoginID_${AppStatusManager.getUserType()}`;

/** The login name that the login page of the current side shows: plain text, as it was typed. */
export const storedLoginId = {
  read: (): Promise<string | null> => keyValueStore.get(key()),
  save: (loginId: string): Promise<void> => keyValueStore.set(key(), loginId).catch(() => {}),
};
