import * as SecureStore from 'expo-secure-store';

const ENTRY = 'login';

/** Stores a single text in the phone's secure store. */
export const credentialStore = {
  read: (): Promise<string | null> => SecureStore.getItemAsync(ENTRY),
  write: (text: string): Promise<void> => SecureStore.setItemAsync(ENTRY, text),
};
