import { useEffect, useEffectEvent } from 'react';
import { linkCoupon } from '@/managers/linkCoupon';

/** Passes on the coupon that a link has brought, or brings while the page is open. */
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
