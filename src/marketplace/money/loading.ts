/*
 * Loads the balance and the coupons of the user. For coupons it asks twice in order, since the
 * codes for the second request come from the account in the first reply. A failure is returned as
 * a result for the caller to handle.
 */
import { ask, createUniqueID } from '@/net/ask';
import type { Coupon, CouponListItem } from '@/net/records';
import { requests } from '@/net/requests';
import { done, mapResult, type Result } from '@/net/results';
import { readWallet, type Wallet } from './balance';
import { joinCoupons } from './coupons';

export const loadWallet = async (): Promise<Result<Wallet>> =>
  mapResult(await ask(requests.getAccountBalance()), readWallet);

/** Loads the user's coupons for which `isWanted` is true, with their definitions. */
export const loadCoupons = async (
  isWanted: (coupon: Coupon, held: readonly Coupon[]) => boolean,
): Promise<Result<CouponListItem[]>> => {
  const account = await ask(requests.getAccountInfo(['Coupon'], `${createUniqueID()}_getAccountInfo`));
  if (account.kind !== 'done') return account;
  // An account without a coupon list counts as one with no coupons.
  const held = account.value[0]?.Coupon ?? [];
  // `isWanted` also gets the whole list, so it can judge a coupon by the others.
  const wanted = held.filter((coupon) => isWanted(coupon, held));
  const definitions = await ask(requests.getCoupon(wanted.map(({ Code }) => Code)));
  // The server may refuse an empty list of codes.
  return wanted.length > 0 ? mapResult(definitions, (rows) => joinCoupons(wanted, rows)) : done([]);
};
