/*
 * Hands out coupons, finds the one that can pay for a purchase, and ends those whose time is over.
 * Definitions are shared in `world.coupons`, while each account holds its own records in
 * `user.Coupon`, linked by `Code`. Billing gets the live record from `usableCoupon` and marks it
 * used when it pays. Expiry takes effect only through the status that `lapseCoupons` sets, since
 * spending checks the status and not the time.
 */
import { CaseType } from '@/data/caseKinds';
import type { AddedCoupon, Coupon, CouponDefinition } from '@/net/records';
import { DAY } from '@/tools/durations';
import { UNUSABLE_CODE } from '../codes';
import { textOf } from '../fields';
import { demand } from '../handlers';
import type { Account } from '../seeds/accounts';
import { mustBeEarned, REFERRAL_REWARDS } from '../seeds/coupons';
import { stamp, type World } from '../world';
import { CouponStatus } from './records';

const VALID_FOR = 90 * DAY;

/** What a coupon shall be used for. */
export interface CouponUse {
  CaseType: number;
  Level: string | null;
}

export const definitionOf = (world: World, Code: unknown) =>
  world.coupons.find((definition) => definition.Code === Code);

export const isMoneyOff = ({ Price, Discount }: CouponDefinition): boolean => Boolean(Price || Discount);

/**
 * A coupon without a case type fits everything but course payments; to cover those it needs their
 * type or `any`. Without `StudentLevel` it fits every level.
 */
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

/**
 * A filled `ShareCode` marks the account as having entered a referral code, which `referrerOf`
 * allows once. The referrer's own reward is given without it, so the referrer can still enter
 * somebody's code.
 */
export const giveCoupon = (
  world: World,
  user: Account,
  definition: CouponDefinition,
  ShareCode = '',
): void => {
  const CreateTime = stamp(world);
  user.Coupon.push({
    Code: definition.Code,
    CaseType: definition.CaseType,
    StudentLevel: definition.StudentLevel,
    Status: isMoneyOff(definition) ? CouponStatus.usable : CouponStatus.notForPayment,
    ShareCode,
    CreateTime,
    ExpiredTime: CreateTime + VALID_FOR,
  });
};

/** The user with this referral code. Each account can enter only one. */
const referrerOf = (world: World, user: Account, ShareCode: string): Account | undefined =>
  user.Coupon.some((held) => held.ShareCode)
    ? undefined
    : world.accounts.find(
        (other) => other !== user && other.Type === user.Type && other.ShareCode === ShareCode,
      );

/** Enters a typed code: that of a campaign, or the referral code of another user, which rewards both. */
export const enterCode = (world: World, user: Account, typed: unknown): AddedCoupon => {
  const Code = textOf(typed).trim().toUpperCase();
  // Status isn't looked at, so a used or lapsed coupon still blocks its code. The `Code &&` guard
  // keeps blank input from matching coupons that have no `ShareCode`.
  demand(!user.Coupon.some((held) => Code && [held.Code, held.ShareCode].includes(Code)), UNUSABLE_CODE);
  const campaign = world.coupons.find((definition) => definition.Code === Code && !mustBeEarned(definition));
  if (campaign) {
    giveCoupon(world, user, campaign);
    return { Type: campaign.Type, CourseCode: campaign.CourseCode };
  }
  const referrer = Code ? referrerOf(world, user, Code) : undefined;
  // Must come before the first `giveCoupon`, so that a refused code leaves both accounts
  // unchanged.
  demand(referrer, UNUSABLE_CODE);
  const reward = REFERRAL_REWARDS[user.Type];
  giveCoupon(world, user, reward, Code);
  giveCoupon(world, referrer, reward);
  return { Type: reward.Type };
};

const VALID: number[] = [CouponStatus.usable, CouponStatus.notForPayment];

/**
 * A coupon without `ExpiredTime` never lapses, because `time < time` is false, and one that
 * expires exactly at `time` stays valid. Used coupons keep their status.
 */
export const lapseCoupons = (world: World, time: number): void => {
  for (const coupon of world.accounts.flatMap(({ Coupon: held }) => held))
    if (VALID.includes(coupon.Status) && (coupon.ExpiredTime ?? time) < time)
      coupon.Status = CouponStatus.lapsed;
};
