/** Members for which null says something: "no coupon" and "not converted yet". */
const MEANINGFUL = new Set(['CouponDetail', 'couponDetail', 'rewardConversionTime']);

/**
 * Removes members that are null from what the server has sent. Null stands for "no value" there, as a missing member
 * does, and the app's preset values hold only for the latter.
 */
export const dropNulls = (value: unknown): void => {
  if (typeof value !== 'object' || value === null) return;
  for (const [name, member] of Object.entries(value))
    if (member !== null) dropNulls(member);
    else if (!Array.isArray(value) && !MEANINGFUL.has(name)) Reflect.deleteProperty(value, name);
};
