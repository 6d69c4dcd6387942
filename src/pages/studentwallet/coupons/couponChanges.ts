import { isValidCoupon } from '@/marketplace/money/coupons';
import { ask } from '@/net/ask';
import { askChecked } from '@/net/askChecked';
import { lookForChange } from '@/net/askUntil';
import type { AccountRecord, CouponListItem } from '@/net/records';
import { requests } from '@/net/requests';
import type { Result } from '@/net/results';

// The server hands out a gift only once. After a lost reply, the user's coupons tell the outcome.

/** True if the account shows that this gift has been handed out. */
const showsRedeemed =
  ({ Code, CreateTime }: CouponListItem) =>
  ([account]: AccountRecord[]): boolean =>
    account?.Coupon?.some(
      (held) => held.Code === Code && held.CreateTime === CreateTime && !isValidCoupon(held),
    ) ?? false;

export const redeemGift = (gift: CouponListItem) =>
  askChecked(
    requests.redeemCouponGift(undefined, gift.Code),
    requests.getAccountInfo(['Coupon']),
    showsRedeemed(gift),
  );

/**
 * Redeems a gift that is booked on a page of its own. That page may be opened again, also while the list of coupons
 * doesn't show yet that the gift has been redeemed.
 */
export const redeemForBooking = async (gift: CouponListItem): Promise<Result<unknown>> => {
  const outcome = await redeemGift(gift);
  if (outcome.kind !== 'refused') return outcome;
  const account = await lookForChange(() => ask(requests.getAccountInfo(['Coupon'])), showsRedeemed(gift));
  return account.kind === 'done' && showsRedeemed(gift)(account.value) ? account : outcome;
};
