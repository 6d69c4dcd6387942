import { isValidCoupon } from '@/marketplace/money/coupons';
import { ask } from '@/net/ask';
import { askChecked, UNPROVEN } from '@/net/askChecked';
import { askAfterLoss } from '@/net/askRepeatable';
import type { AddedCoupon, Coupon, CouponListItem } from '@/net/records';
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

export const redeemGift = ({ Code, CreateTime }: CouponListItem) =>
  askChecked(
    requests.redeemCouponGift(undefined, Code),
    requests.getAccountInfo(['Coupon']),
    ([account]) =>
      account?.Coupon?.some(
        (held) => held.Code === Code && held.CreateTime === CreateTime && !isValidCoupon(held),
      ) ?? false,
  );
