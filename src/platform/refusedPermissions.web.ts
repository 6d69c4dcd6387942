export type MediaPermission = 'camera' | 'photos' | 'microphone';

const refused = new URLSearchParams(globalThis.location?.search ?? '').get('refuse')?.split(',') ?? [];

/** In a browser `?refuse=camera,microphone` in the address stands for a user who refuses these permissions. */
export const isRefused = (permission: MediaPermission | 'notifications' | 'contacts'): boolean =>
  refused.includes(permission);
