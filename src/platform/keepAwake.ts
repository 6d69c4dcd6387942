import { randomUUID } from 'expo-crypto';
import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

/** Keeps the phone from turning dark and locking itself, until the returned function is called. */
export const keepAwake = (): (() => void) => {
  const tag = randomUUID();
  activateKeepAwakeAsync(tag).catch(() => {});
  return () => {
    deactivateKeepAwake(tag).catch(() => {});
  };
};
