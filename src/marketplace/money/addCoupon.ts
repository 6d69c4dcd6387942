import { ask } from '@/net/ask';
import { lookForChange, UNPROVEN } from '@/net/askChecked';
import { askAfterLoss } from '@/net/askRepeatable';
import type { AccountRecord, AddedCoupon, Coupon } from '@/net/records';
import { requests } from '@/net/requests';
import { done, isReplyLost, type Result } from '@/net/results';
import { isValidCoupon } from './coupons';

/**
 * True when this coupon came from the typed code: its own, or the share code of a friend. The server may spell either
 * differently from what was typed.
 */
const isBroughtBy = ({ Code, ShareCode }: Coupon, typed: string): boolean =>
  [Code, ShareCode].some((code) => code?.toUpperCase() === typed.trim().toUpperCase());

/** Enters a code. The server accepts it only once, so after a lost reply the user's coupons tell the outcome. */
export const addCoupon = async (code: string): Promise<Result<AddedCoupon | undefined>> => {
  const outcome = await ask(requests.addCoupon(code));
  if (!isReplyLost(outcome)) return outcome;
  const addedIn = ([account]: AccountRecord[]) =>
    account?.Coupon?.find((held) => isValidCoupon(held) && isBroughtBy(held, code));
  const found = await lookForChange(
    () => askAfterLoss(requests.getAccountInfo(['Coupon'])),
    (accounts) => addedIn(accounts) !== undefined,
  );
  const added = found.kind === 'done' ? addedIn(found.value) : undefined;
  if (!added) return UNPROVEN;
  const definition = await askAfterLoss(requests.getCoupon([added.Code]));
  return done({ Type: definition.kind === 'done' ? definition.value[0]?.Type : undefined });
};
