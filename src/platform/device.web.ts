import type { DeviceOS } from './device';

const address = new URLSearchParams(globalThis.location?.search ?? '');

/** In a browser the app plays an Android phone, or an iPhone when its address says `os=ios`. */
export const deviceOS = (): DeviceOS => (address.get('os') === 'ios' ? 'ios' : 'android');

export const osMajorVersion = (): number => Number.parseInt(address.get('osVersion') ?? '17', 10);
