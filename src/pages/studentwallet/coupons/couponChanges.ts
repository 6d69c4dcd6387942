import { isValidCoupon } from '@/marketplace/money/coupons';
import { ask } from '@/net/ask';
import { askChecked, UNPROVEN } from '@/net/askChecked';
import { askAfterLoss } from '@/net/askRepeatable';
import { lookForChange } from '@/net/askUntil';
import type { AccountRecord, AddedCoupon, Coupon, CouponListItem } from '@/net/records';
import { requests } from '@/net/requests';
import { done, isReplyLost, type Result } from '@/net/results';

// The server accepts a code, and hands out a gift, only once. After a lost reply, the user's coupons tell the outcome.

/**
 * True when this coupon came from the typed code: its own, or the share code of a friend. The server may spell either
 * differently from what was typed.
 */
const isBroughtBy = ({ Code, ShareCode }: Coupon, typed: string): boolean =>
  [Code, ShareCode].some((code) => code?.toUpperCase() === typed.trim().toUpperCase());

export const addCoupon = async (code: string): Promise<Result<AddedCoupon | undefined>> => {
  const outcome = await ask(requests.addCoupon(code));
  if (!isReplyLost(outcome)) return outcome;
  const account = await askAfterLoss(requests.getAccountInfo(['Coupon']));
  if (account.kind !== 'done') return UNPROVEN;
  const added = account.value[0]?.Coupon?.find((held) => isValidCoupon(held) && isBroughtBy(held, code));
  if (!added) return outcome;
  const definition = await askAfterLoss(requests.getCoupon([added.Code]));
  return done({ Type: definition.kind === 'done' ? definition.value[0]?.Type : undefined });
};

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
