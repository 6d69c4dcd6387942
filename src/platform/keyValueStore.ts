import AsyncStorage from '@react-native-async-storage/async-storage';

/** What the phone has refused to store or to delete (null), as when its storage is full. It lasts until the app ends. */
const refused = new Map<string, string | null>();

const keep = async (key: string, text: string | null, stored: Promise<void>): Promise<void> => {
  try {
    await stored;
    refused.delete(key);
  } catch (error) {
    console.warn('The phone refuses to store a value', error);
    refused.set(key, text);
  }
};

const latest = (key: string, stored: string | null): string | null =>
  refused.has(key) ? (refused.get(key) ?? null) : stored;

/** Stores texts by key. They are still there after a restart, unless the phone's storage is full. */
export const keyValueStore = {
  get: async (key: string): Promise<string | null> => latest(key, await AsyncStorage.getItem(key)),
  getMany: async (keys: readonly string[]): Promise<Record<string, string | null>> =>
    Object.fromEntries((await AsyncStorage.multiGet(keys)).map(([key, text]) => [key, latest(key, text)])),
  set: (key: string, text: string): Promise<void> => keep(key, text, AsyncStorage.setItem(key, text)),
  remove: (key: string): Promise<void> => keep(key, null, AsyncStorage.removeItem(key)),
};
