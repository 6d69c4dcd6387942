/*
 * Checks which held coupons the coupon page lists, how they are joined with their definitions, and
 * which label their kind of case gets.
 */
import { describe, expect, it } from 'vitest';
import type { Coupon } from '@/net/records';
import { getCouponCaseTypeLabel, isListedCoupon, joinCoupons } from './coupons';

describe('coupons', () => {
  it('lists the valid ones, their used twins and the used ones of the campaigns', () => {
    // The used A is listed because its twin is usable. C is used and has no such twin, and status
    // 2 is not listed even for a campaign.
    const statuses = [
      ['A', 1],
      ['A', 0],
      ['B', 5],
      ['C', 1],
      ['WELCOME_MAY', 1],
      ['WELCOME_JUNE', 2],
    ] as const;
    const held: Coupon[] = statuses.map(([Code, Status]) => ({ Code, Status }));
    const listed = held.filter((coupon) => isListedCoupon(coupon, held));
    expect(listed.map(({ Code }) => Code)).toEqual(['A', 'A', 'B', 'WELCOME_MAY']);
  });

  it("takes order and times from the account, and worth and restrictions from the code's definition", () => {
    // B's CaseType of 3 must vanish, as its definition has none, and gone drops out for want of a
    // definition.
    const held = [
      { Code: 'B', Status: 5, CaseType: 3, ExpiredTime: 9 },
      { Code: 'gone', Status: 0 },
      { Code: 'A', Status: 0 },
    ];
    const definitions = [
      { Code: 'A', Name: '甲', CaseType: 6 },
      { Code: 'B', Name: '乙', Price: 50 },
    ];
    expect(joinCoupons(held, definitions)).toEqual([
      { Code: 'B', Name: '乙', Price: 50, Status: 5, ExpiredTime: 9 },
      { Code: 'A', Name: '甲', CaseType: 6, Status: 0 },
    ]);
  });

  it('names the kind of case that a coupon is for', () => {
    expect([undefined, 7, 0, 4].map(getCouponCaseTypeLabel)).toEqual([
      undefined,
      undefined,
      '普通個案',
      '快速配對',
    ]);
  });
});
