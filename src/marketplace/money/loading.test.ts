/*
 * Checks `loadCoupons` for an account without coupons, with the server replaced by a stub.
 */
import { expect, it, vi } from 'vitest';
import type { ServerRequest } from '@/net/envelope';
import { loadCoupons } from './loading';

// The stubbed account has no `Coupon` field, and every request for definitions is refused.
vi.mock('@/net/ask', () => ({
  createUniqueID: () => 1,
  ask: async ({ MID }: ServerRequest) =>
    MID.service === 'getCoupon' ? { kind: 'refused', code: -1304 } : { kind: 'done', value: [{}] },
}));

it('who has no coupon sees none, even if the server refuses an empty list of codes', async () =>
  expect(await loadCoupons(() => true)).toEqual({ kind: 'done', value: [] }));
