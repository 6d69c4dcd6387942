/*
 * Keeps one address under a single storage key and finds a new one from the phone's position;
 * finding doesn't save it, the caller does.
 */
import { addressAt } from '@/platform/geocoding';
import { readPosition } from '@/platform/location';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';
import { StorageKeys } from '@/session/storageKeys';
import type { LocationAnswer } from './locationRules';

const KEY = StorageKeys.userLocation;

/** The last address found for the phone's position. */
export const userLocation = {
  // Null or an empty text is read as undefined.
  read: async (): Promise<string | undefined> => (await AsyncStorageManager.get<string>(KEY)) || undefined,
  save: (address: string): Promise<void> => AsyncStorageManager.save(KEY, address),
  forget: (): Promise<void> => AsyncStorageManager.delete(KEY),

  async find(limit?: number): Promise<LocationAnswer> {
    const { isPermitted, position } = await readPosition(limit);
    // Without a position no address is looked up.
    return { isPermitted, address: position && (await addressAt(position)) };
  },
};
