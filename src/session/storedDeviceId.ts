import { AsyncStorageManager } from './AsyncStorageManager';
import { StorageKeys } from './storageKeys';

/** The id of this phone, made when the app first started on it. */
export const storedDeviceId = async (): Promise<string | null> =>
  (await AsyncStorageManager.get<string>(StorageKeys.deviceId)) ?? null;
