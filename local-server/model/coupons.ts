import { CaseType } from '@/data/caseKinds';
import type { Coupon, CouponDefinition } from '@/net/records';
import { DAY } from '@/tools/durations';
import type { Account } from '../seeds/accounts';
import { stamp, type World } from '../world';
import { CouponStatus } from './records';

const VALID_FOR = 90 * DAY;

/** What a coupon is to be used on. */
export interface CouponUse {
  CaseType: number;
  Level: string | null;
}

export const definitionOf = (world: World, Code: unknown) =>
  world.coupons.find((definition) => definition.Code === Code);

export const isMoneyOff = ({ Price, Discount }: CouponDefinition): boolean => Boolean(Price || Discount);

const fits = (coupon: Coupon, use: CouponUse): boolean =>
  (coupon.CaseType === undefined
    ? use.CaseType !== CaseType.coursePayment
    : coupon.CaseType === CaseType.any || coupon.CaseType === use.CaseType) &&
  (coupon.StudentLevel?.includes(use.Level ?? '') ?? true);

/** The user's coupon of this code with its definition, if it can be spent here. */
export const usableCoupon = (world: World, user: Account, Code: unknown, use: CouponUse) => {
  const definition = definitionOf(world, Code);
  const held = user.Coupon.find(
    (coupon) => coupon.Code === Code && coupon.Status === CouponStatus.usable && fits(coupon, use),
  );
  return held && definition && isMoneyOff(definition) ? { held, definition } : undefined;
};

export const giveCoupon = (world: World, user: Account, definition: CouponDefinition): void => {
  const CreateTime = stamp(world);
  user.Coupon.push({
    Code: definition.Code,
    CaseType: definition.CaseType,
    StudentLevel: definition.StudentLevel,
    Status: isMoneyOff(definition) ? CouponStatus.usable : CouponStatus.notForPayment,
    ShareCode: '',
    CreateTime,
    ExpiredTime: CreateTime + VALID_FOR,
  });
};
