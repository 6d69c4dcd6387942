import { ask } from '@/net/ask';
import { UNPROVEN } from '@/net/askChecked';
import { askAfterLoss } from '@/net/askRepeatable';
import { lookForChange } from '@/net/askUntil';
import { createLatestStep } from '@/net/latestStep';
import type { AccountRecord, AddedCoupon, Coupon } from '@/net/records';
import { requests } from '@/net/requests';
import { done, isReplyLost, type Result } from '@/net/results';
import { isValidCoupon } from './coupons';

/**
 * True when this coupon came from the typed code: its own, or the share code of a friend. The server may spell either
 * differently from what was typed.
 */
export const isBroughtBy = ({ Code, ShareCode }: Coupon, typed: string): boolean =>
  [Code, ShareCode].some((code) => code?.toUpperCase() === typed.trim().toUpperCase());

const latestCode = createLatestStep<string>();

/** Whether these coupons may still lack the one entered last: the platform's records can be some seconds old. */
export const mayLackLatest = (held: readonly Coupon[]): boolean => {
  const code = latestCode.current();
  return code !== undefined && !held.some((coupon) => isBroughtBy(coupon, code));
};

const enterCode = async (code: string): Promise<Result<AddedCoupon | undefined>> => {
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

/** Enters a code. The server accepts it only once, so after a lost reply the user's coupons tell the outcome. */
export const addCoupon = async (code: string): Promise<Result<AddedCoupon | undefined>> => {
  const outcome = await enterCode(code);
  if (outcome.kind === 'done') latestCode.note(code);
  return outcome;
};
