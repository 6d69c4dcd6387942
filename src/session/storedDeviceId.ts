import { AsyncStorageManager } from './AsyncStorageManager';
import { StorageKeys } from './storageKeys';

/** The id that this phone got at its first start. */
export const storedDeviceId = async (): Promise<string | null> =>
  (await AsyncStorageManager.get<string>(StorageKeys.deviceId)) ?? null;
