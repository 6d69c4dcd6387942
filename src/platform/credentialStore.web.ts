import type { Logins } from './credentialStore';
import { keyValueStore } from './keyValueStore';

const ENTRY = 'secure.login';

/** Browsers have no secure store; the browser build is for development and tests only. */
export const credentialStore = {
  read: async (): Promise<Logins> => JSON.parse((await keyValueStore.get(ENTRY)) ?? '{}'),
  write: (logins: Logins): Promise<void> => keyValueStore.set(ENTRY, JSON.stringify(logins)),
};
