import { useEffect, useEffectEvent } from 'react';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';
import { StorageKeys } from '@/session/storageKeys';

/** Hands over the coupon of the link that opened the app. It waits for one sign-up only. */
export const useWaitingCoupon = (take: (couponCode: string) => void): void => {
  const onCoupon = useEffectEvent(take);
  useEffect(() => {
    AsyncStorageManager.get<string>(StorageKeys.coupon).then((coupon) => {
      if (coupon) onCoupon(coupon);
      AsyncStorageManager.save(StorageKeys.coupon, '');
    });
  }, []);
};
