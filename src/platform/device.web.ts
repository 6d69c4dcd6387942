import type { DeviceOS } from './device';

const address = new URLSearchParams(globalThis.location?.search ?? '');

/** In a browser the app acts as on an Android phone, or as on an iPhone with `?os=ios` in the address. */
export const deviceOS = (): DeviceOS => (address.get('os') === 'ios' ? 'ios' : 'android');

export const osMajorVersion = (): number => Number.parseInt(address.get('osVersion') ?? '17', 10);
