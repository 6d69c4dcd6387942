import { CaseType } from '@/data/caseKinds';
import { isPledgedElsewhere, isSamePlace } from '@/marketplace/money/coupons';
import {
  type AddedCoupon,
  CaseStatus,
  type Coupon,
  type CouponDefinition,
  type CouponPledge,
} from '@/net/records';
import { DAY } from '@/tools/durations';
import { UNUSABLE_CODE } from '../codes';
import { textOf } from '../fields';
import { demand } from '../handlers';
import type { Account } from '../seeds/accounts';
import { mustBeEarned, REFERRAL_REWARDS } from '../seeds/coupons';
import { stamp, type World } from '../world';
import { isReceiptWaiting, rowsOf } from './ledger';
import { isTutor, roomsOfUser } from './lookup';
import { CouponStatus, type Transaction } from './records';

const VALID_FOR = 90 * DAY;
/** How long a new account can enter the code of the friend who invited it. */
const NEW_FOR = 30 * DAY;

/** What a coupon shall be used for. */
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

export const placeOf = ({ CID, request }: Transaction): CouponPledge => ({
  CID: CID ?? undefined,
  Code: request?.Code,
});

interface Pledge {
  coupon?: string | null;
  place: CouponPledge;
}

const HOLDING: number[] = [CaseStatus.tutorProposed, CaseStatus.awaitingPayment];

/**
 * The coupons that are held: a tutor's by open proposals and unpaid agreements, a student's by receipts that staff
 * still check.
 */
const pledgesOf = (world: World, user: Account): Pledge[] => {
  const pledges = isTutor(user)
    ? roomsOfUser(world, user)
        .filter(({ Status }) => HOLDING.includes(Status))
        .map(({ ID: CID, CouponDetail }) => ({ coupon: CouponDetail?.Code, place: { CID } }))
    : rowsOf(world, user)
        .filter(isReceiptWaiting)
        .map((row) => ({ coupon: row.request?.CouponCode, place: placeOf(row) }));
  const isSame = (one: Pledge, other: Pledge) =>
    one.coupon === other.coupon && isSamePlace(one.place, other.place);
  return pledges.filter((pledge, index) => !pledges.slice(0, index).some((other) => isSame(pledge, other)));
};

/**
 * The user's coupons, each with what holds it. Several can have the same code; then as many of them are held as there
 * are uses.
 */
const heldCoupons = (world: World, user: Account): { coupon: Coupon; PledgedTo?: CouponPledge }[] => {
  const pledges = pledgesOf(world, user);
  return user.Coupon.map((coupon) => {
    const place = pledges.findIndex(
      (pledge) => coupon.Status === CouponStatus.usable && pledge.coupon === coupon.Code,
    );
    return { coupon, PledgedTo: place < 0 ? undefined : pledges.splice(place, 1)[0]?.place };
  });
};

/** The user's coupons as the user gets them. */
export const ownCoupons = (world: World, user: Account): Coupon[] =>
  heldCoupons(world, user).map(({ coupon, PledgedTo }) => ({ ...coupon, PledgedTo }));

/** The user's coupon of this code with its definition, if it can be spent here. */
export const usableCoupon = (
  world: World,
  user: Account,
  Code: unknown,
  use: CouponUse,
  place: CouponPledge,
) => {
  const definition = definitionOf(world, Code);
  const held = heldCoupons(world, user).find(
    ({ coupon, PledgedTo }) =>
      coupon.Code === Code &&
      coupon.Status === CouponStatus.usable &&
      !isPledgedElsewhere({ PledgedTo }, place) &&
      fits(coupon, use),
  )?.coupon;
  return held && definition && isMoneyOff(definition) ? { held, definition } : undefined;
};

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

/** Lets a coupon that was spent at this time be used again. The time since then doesn't count against it. */
export const giveCouponBack = (user: Account, Code: string, spent: number): void => {
  const held = user.Coupon.find((coupon) => coupon.Code === Code && coupon.Status === CouponStatus.used);
  if (!held) return;
  held.Status = CouponStatus.usable;
  if (held.ExpiredTime) held.ExpiredTime += Date.now() - spent;
};

/** The user with this referral code. Only new accounts can enter one, and only once. */
const referrerOf = (world: World, user: Account, ShareCode: string): Account | undefined => {
  const isNew = Date.now() - user.CreateDate < NEW_FOR && !user.Coupon.some((held) => held.ShareCode);
  return isNew
    ? world.accounts.find(
        (other) => other !== user && other.Type === user.Type && other.ShareCode === ShareCode,
      )
    : undefined;
};

/** Enters a typed code: that of a campaign, or the referral code of another user, which rewards both. */
export const enterCode = (world: World, user: Account, typed: unknown): AddedCoupon => {
  const Code = textOf(typed).trim().toUpperCase();
  demand(!user.Coupon.some((held) => Code && [held.Code, held.ShareCode].includes(Code)), UNUSABLE_CODE);
  const campaign = world.coupons.find((definition) => definition.Code === Code && !mustBeEarned(definition));
  if (campaign) {
    giveCoupon(world, user, campaign);
    return { Type: campaign.Type, CourseCode: campaign.CourseCode };
  }
  const referrer = Code ? referrerOf(world, user, Code) : undefined;
  demand(referrer, UNUSABLE_CODE);
  const reward = REFERRAL_REWARDS[user.Type];
  giveCoupon(world, user, reward, Code);
  giveCoupon(world, referrer, reward);
  return { Type: reward.Type };
};

const VALID: number[] = [CouponStatus.usable, CouponStatus.notForPayment];

/** Marks expired coupons. One that is held by an agreement or a receipt was used in time, and stays valid. */
export const lapseCoupons = (world: World, time: number): void => {
  const isOver = ({ Status, ExpiredTime = time }: Coupon) => VALID.includes(Status) && ExpiredTime < time;
  for (const user of world.accounts)
    if (user.Coupon.some(isOver))
      for (const { coupon, PledgedTo } of heldCoupons(world, user))
        if (isOver(coupon) && !PledgedTo) coupon.Status = CouponStatus.lapsed;
};
