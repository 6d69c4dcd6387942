import { createQueue } from '@/tools/oneAtATime';
import { AppStatusManager } from './AppStatusManager';
import { AsyncStorageManager } from './AsyncStorageManager';

const inTurn = createQueue();

/** A guest's values lie under the bare key. */
const ownKey = (key: string): string => {
  const id = AppStatusManager.getId();
  return id === null ? key : `${key} ${id}`;
};

const joined = (own: unknown, left: unknown): unknown =>
  Array.isArray(own) && Array.isArray(left) ? [...new Set([...own, ...left])] : left;

/**
 * What each user of this phone has chosen on it: the next one neither meets nor changes it. Only what a guest chose goes
 * to the user who then logs in.
 */
export const ownValues = {
  get<Value>(key: string): Promise<Value | null | undefined> {
    const own = ownKey(key);
    return inTurn(async () => {
      const left = own === key ? null : await AsyncStorageManager.get(key);
      if (left !== null && left !== undefined) {
        await AsyncStorageManager.save(own, joined(await AsyncStorageManager.get(own), left));
        await AsyncStorageManager.delete(key);
      }
      return AsyncStorageManager.get<Value>(own);
    });
  },
  save(key: string, value: unknown): Promise<void> {
    const own = ownKey(key);
    return inTurn(async () => {
      if (own !== key) await AsyncStorageManager.delete(key);
      await AsyncStorageManager.save(own, value);
    });
  },
};
