import { Platform } from 'react-native';

export type DeviceOS = 'android' | 'ios';

/** The phone's operating system. */
export const deviceOS = (): DeviceOS => (Platform.OS === 'ios' ? 'ios' : 'android');

/** The major number of the system's version, such as 17 for iOS 17.2. */
export const osMajorVersion = (): number => Number.parseInt(String(Platform.Version), 10);
