import * as SecureStore from 'expo-secure-store';

const ENTRY = 'login';

/** One text in the device's secure store. */
export const credentialStore = {
  read: (): Promise<string | null> => SecureStore.getItemAsync(ENTRY),
  write: (text: string): Promise<void> => SecureStore.setItemAsync(ENTRY, text),
};
