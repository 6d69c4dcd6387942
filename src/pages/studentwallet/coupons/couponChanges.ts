import { isValidCoupon } from '@/marketplace/money/coupons';
import { ask } from '@/net/ask';
import { askChecked } from '@/net/askChecked';
import { askAfterLoss } from '@/net/askRepeatable';
import type { AddedCoupon, CouponListItem } from '@/net/records';
import { requests } from '@/net/requests';
import { isReplyLost, mapResult, type Result } from '@/net/results';

// The server takes a code, and hands out a gift, only once. Where a reply was lost, the held coupons tell what stands.

/** The server may spell a code otherwise than it was typed. */
const isSameCode = (held: string, typed: string) => held.toUpperCase() === typed.trim().toUpperCase();

export const addCoupon = async (code: string): Promise<Result<AddedCoupon | undefined>> => {
  const outcome = await ask(requests.addCoupon(code));
  if (!isReplyLost(outcome)) return outcome;
  const account = await askAfterLoss(requests.getAccountInfo(['Coupon']));
  const coupons = account.kind === 'done' ? account.value[0]?.Coupon : undefined;
  const added = coupons?.find((held) => isValidCoupon(held) && isSameCode(held.Code, code));
  if (!added) return outcome;
  return mapResult(await askAfterLoss(requests.getCoupon([added.Code])), ([definition]) => ({
    Type: definition?.Type,
  }));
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
