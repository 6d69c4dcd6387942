/** Members for which null says something: "no coupon" and "not converted yet". */
const MEANINGFUL = new Set(['CouponDetail', 'couponDetail', 'rewardConversionTime']);

/**
 * Removes members that are null. Null stands for "no value", as a missing member does, and the app's preset values hold
 * only for the latter.
 */
export const readEmptyValues = (value: unknown): void => {
  if (typeof value !== 'object' || value === null) return;
  for (const [name, member] of Object.entries(value)) {
    const isNamed = !Array.isArray(value);
    if (member === null && isNamed && !MEANINGFUL.has(name)) Reflect.deleteProperty(value, name);
    else readEmptyValues(member);
  }
};
