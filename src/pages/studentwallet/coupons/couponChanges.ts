import { isValidCoupon } from '@/marketplace/money/coupons';
import { ask } from '@/net/ask';
import { askChecked, UNPROVEN } from '@/net/askChecked';
import { askAfterLoss } from '@/net/askRepeatable';
import type { AddedCoupon, Coupon, CouponListItem } from '@/net/records';
import { requests } from '@/net/requests';
import { done, isReplyLost, type Result } from '@/net/results';

// The server takes a code, and hands out a gift, only once. Where a reply was lost, the held coupons tell what stands.

/** A friend's code stands beside that of the coupon which it brought. Either may be spelled otherwise than it was typed. */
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
