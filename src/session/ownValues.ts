import { createQueue } from '@/tools/oneAtATime';
import { AppStatusManager } from './AppStatusManager';
import { AsyncStorageManager } from './AsyncStorageManager';

const inTurn = createQueue();

/** A guest's values are stored under the key alone, a user's under key and id. */
const ownKey = (key: string): string => {
  const id = AppStatusManager.getId();
  return id === null ? key : `${key} ${id}`;
};

const joined = (own: unknown, left: unknown): unknown =>
  Array.isArray(own) && Array.isArray(left) ? [...new Set([...own, ...left])] : left;

/** A user's own value. What a guest chose before the login is added to it. */
const readOwn = async <Value>(own: string, key: string): Promise<Value | null | undefined> => {
  const left = own === key ? null : await AsyncStorageManager.get(key);
  if (left !== null && left !== undefined) {
    await AsyncStorageManager.save(own, joined(await AsyncStorageManager.get(own), left));
    await AsyncStorageManager.delete(key);
  }
  return AsyncStorageManager.get<Value>(own);
};

/**
 * Stored choices of each user of this phone. Another user neither sees nor changes them. What a guest chose is taken
 * over by the next user who logs in. A value is that of the user who is logged in at the call, also when its turn comes
 * after a logout.
 */
export const ownValues = {
  get<Value>(key: string): Promise<Value | null | undefined> {
    const own = ownKey(key);
    return inTurn(() => readOwn<Value>(own, key));
  },
  save(key: string, value: unknown): Promise<void> {
    const own = ownKey(key);
    return inTurn(async () => {
      if (own !== key) await AsyncStorageManager.delete(key);
      await AsyncStorageManager.save(own, value);
    });
  },
  change<Value>(key: string, change: (value: Value | null | undefined) => Value): Promise<void> {
    const own = ownKey(key);
    return inTurn(async () => AsyncStorageManager.save(own, change(await readOwn<Value>(own, key))));
  },
};
