import { isDevice } from 'expo-device';

/** True in an emulator. */
export const isEmulator = (): boolean => !isDevice;
