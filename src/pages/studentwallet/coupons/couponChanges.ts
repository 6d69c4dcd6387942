import { isValidCoupon } from '@/marketplace/money/coupons';
import { createUniqueID } from '@/net/ask';
import { askChecked } from '@/net/askChecked';
import type { AccountRecord, CouponListItem } from '@/net/records';
import { requests } from '@/net/requests';

/** True if the account shows that this gift has been handed out. */
const showsRedeemed =
  ({ Code, CreateTime }: CouponListItem) =>
  ([account]: AccountRecord[]): boolean =>
    account?.Coupon?.some(
      (held) => held.Code === Code && held.CreateTime === CreateTime && !isValidCoupon(held),
    ) ?? false;

/** The server hands out a gift only once. After a lost reply, the user's coupons tell the outcome. */
export const redeemGift = (gift: CouponListItem) =>
  askChecked(
    requests.redeemCouponGift(`StudentCoupon-${createUniqueID()}`, gift.Code),
    requests.getAccountInfo(['Coupon']),
    showsRedeemed(gift),
  );
