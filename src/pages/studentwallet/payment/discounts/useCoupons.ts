import { useEffect, useEffectEvent } from 'react';
import { showToast } from '@/components/dialogs/showToast';
import { useLoad } from '@/components/loading/useLoad';
import { t } from '@/i18n/Translations';
import { loadCoupons } from '@/marketplace/money/loading';
import type { Coupon, CouponListItem } from '@/net/records';
import { mapResult, type Result } from '@/net/results';
import { type Discount, NO_DISCOUNT } from '../amounts';

/** Checks the coupon that was chosen for a payment, or drops it. */
export interface ChosenCoupon {
  isHeld: (code: string) => Promise<Result<boolean>>;
  /** Removes the coupon from the payment and tells the student that it is gone. */
  drop: () => void;
}

interface CouponChoice {
  enabled: boolean;
  fits: (held: Coupon) => boolean;
  chosen: Discount;
  choose: (discount: Discount) => void;
}

/** The coupons for a payment, loaded whenever the page comes to the front. It drops a chosen one that is gone. */
export const useCoupons = ({ enabled, fits, chosen, choose }: CouponChoice) => {
  const coupons = useLoad(() => loadCoupons(fits), { on: 'focus', enabled });
  const drop = () => {
    choose(NO_DISCOUNT);
    showToast(t('Payment.couponGone'));
  };
  const compare = useEffectEvent((held?: CouponListItem[]) => {
    if (held && chosen.couponCode && !held.some(({ Code }) => Code === chosen.couponCode)) drop();
  });
  useEffect(() => compare(coupons.value), [coupons.value]);
  const coupon: ChosenCoupon = {
    isHeld: async (code) =>
      mapResult(await loadCoupons(fits), (held) => held.some(({ Code }) => Code === code)),
    drop() {
      drop();
      coupons.reload();
    },
  };
  return { coupons, coupon };
};
