import { keyValueStore } from './keyValueStore';

const ENTRY = 'secure.login';

/** Browsers have no secure store; the browser build is for development and tests only. */
export const credentialStore = {
  read: (): Promise<string | null> => keyValueStore.get(ENTRY),
  write: (text: string): Promise<void> => keyValueStore.set(ENTRY, text),
};
