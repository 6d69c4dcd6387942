import type { AddedCoupon } from '@/net/records';
import { BAD_COUPON, COUPON_HELD_ALREADY, UNUSABLE_CODE } from '../codes';
import { textsOf } from '../fields';
import { demand, done, forCaller, type Handler } from '../handlers';
import { definitionOf, giveCoupon } from '../model/coupons';
import { CouponStatus } from '../model/records';
import { COURSE_REWARD } from '../seeds/coupons';

/** The types of gifts: taken by a swipe, and reserved. */
const GIFTS = [5, 6];

const addCoupon = forCaller((user, { Code }, { world }) => {
  const definition = definitionOf(world, String(Code).trim().toUpperCase());
  demand(definition && definition !== COURSE_REWARD, UNUSABLE_CODE);
  demand(!user.Coupon.some((held) => held.Code === definition.Code), COUPON_HELD_ALREADY);
  giveCoupon(world, user, definition);
  return done({ Type: definition.Type, CourseCode: definition.CourseCode } satisfies AddedCoupon);
});

const redeemCouponGift = forCaller((user, { Code }, { world }) => {
  const held = user.Coupon.find((coupon) => coupon.Code === Code && coupon.Status !== CouponStatus.used);
  demand(held && GIFTS.includes(definitionOf(world, Code)?.Type ?? 0), BAD_COUPON);
  held.Status = CouponStatus.used;
  return done();
});

export const couponHandlers: Record<string, Handler> = {
  'account/getCoupon': ({ Code }, { world }) =>
    done(world.coupons.filter((definition) => textsOf(Code).includes(definition.Code))),
  'account/addCoupon': addCoupon,
  'account/redeemCouponGift': redeemCouponGift,
};
