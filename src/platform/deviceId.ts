import { getAndroidId, getIosIdForVendorAsync } from 'expo-application';
import { randomUUID } from 'expo-crypto';
import { deviceOS } from './device';

/** The id that the system gives this phone, if it has one. */
export const readDeviceId = async (): Promise<string | null> =>
  deviceOS() === 'ios' ? getIosIdForVendorAsync() : getAndroidId();

export const createRandomId = (): string => randomUUID();
