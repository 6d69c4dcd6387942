import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { now } from '@/platform/clock';
import { deviceOS } from '@/platform/device';
import { createRandomId, readDeviceId } from '@/platform/deviceId';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';
import { StorageKeys } from '@/session/storageKeys';

const makeDeviceId = async (): Promise<string> => {
  try {
    return (await readDeviceId()) || createRandomId();
  } catch {
    return `${deviceOS()}-${now()}`;
  }
};

/** Gives this phone an id when the app first starts on it. The id never changes. */
export const checkUUID = async (): Promise<void> => {
  const stored = await AsyncStorageManager.get<string>(StorageKeys.deviceId);
  if (typeof stored === 'string' && stored) return;
  AnalyticsManager.logEvent('Subscribe');
  // Android deletes the logins together with the app, so there only the app's other values have been lost.
  if (deviceOS() === 'ios') await AsyncStorageManager.forgetLoginKeys();
  await AsyncStorageManager.save(StorageKeys.deviceId, await makeDeviceId());
};
