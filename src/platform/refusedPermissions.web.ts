export type MediaPermission = 'camera' | 'photos' | 'microphone';

const refused = new URLSearchParams(globalThis.location?.search ?? '').get('refuse')?.split(',') ?? [];

/** In a browser the address says what the user refuses, such as `?refuse=camera,microphone`. */
export const isRefused = (permission: MediaPermission | 'notifications' | 'contacts'): boolean =>
  refused.includes(permission);
