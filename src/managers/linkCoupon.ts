import { createListeners } from '@/platform/listeners';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';
import { StorageKeys } from '@/session/storageKeys';

const arrivals = createListeners();

/** The coupon code of the last link that had one. It is kept until a new account has been created with it. */
export const linkCoupon = {
  async keep(code: string): Promise<void> {
    await AsyncStorageManager.save(StorageKeys.coupon, code);
    arrivals.notify();
  },
  read: async (): Promise<string> => (await AsyncStorageManager.get<string>(StorageKeys.coupon)) ?? '',
  forget: (): Promise<void> => AsyncStorageManager.save(StorageKeys.coupon, ''),
  onArrival: arrivals.subscribe,
};
