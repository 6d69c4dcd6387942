/*
 * Looks up coupon definitions by code, adds a coupon to the caller's account and redeems gifts.
 * Definitions are shared in the world, while the coupons in `user.Coupon` carry the status that
 * redeeming changes.
 */
import { BAD_COUPON, REPEATED } from '../codes';
import { textsOf } from '../fields';
import { demand, done, forCaller, type Handler } from '../handlers';
import { definitionOf, enterCode } from '../model/coupons';
import { CouponStatus } from '../model/records';

/** Coupon types for gifts: 5 is taken by a swipe, 6 is reserved. */
const GIFTS = [5, 6];

const addCoupon = forCaller((user, { Code }, { world }) => done(enterCode(world, user, Code)));

const redeemCouponGift = forCaller((user, { Code }, { world }) => {
  const own = user.Coupon.filter((coupon) => coupon.Code === Code);
  demand(own.length > 0 && GIFTS.includes(definitionOf(world, Code)?.Type ?? 0), BAD_COUPON);
  // A user can hold the same code more than once. One unused coupon is enough, and `REPEATED`
  // comes only when all of them are used.
  const held = own.find(({ Status }) => Status !== CouponStatus.used);
  demand(held, REPEATED);
  held.Status = CouponStatus.used;
  return done();
});

export const couponHandlers: Record<string, Handler> = {
  'account/getCoupon': ({ Code }, { world }) =>
    done(world.coupons.filter((definition) => textsOf(Code).includes(definition.Code))),
  'account/addCoupon': addCoupon,
  'account/redeemCouponGift': redeemCouponGift,
};
