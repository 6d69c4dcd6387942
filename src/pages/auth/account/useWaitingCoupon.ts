import { useEffect, useEffectEvent } from 'react';
import { linkCoupon } from '@/managers/linkCoupon';

/** Hands over the coupon that a link has brought, or brings while the page is open. It waits on until an account is made. */
export const useWaitingCoupon = (take: (couponCode: string) => void): void => {
  const takeWaiting = useEffectEvent(async () => {
    const coupon = await linkCoupon.read();
    if (coupon) take(coupon);
  });
  useEffect(() => {
    takeWaiting();
    return linkCoupon.onArrival(() => void takeWaiting());
  }, []);
};
