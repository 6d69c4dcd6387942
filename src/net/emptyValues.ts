import { isListName } from './listNames';

/** Members for which null says something: "no coupon" and "not converted yet". */
const MEANINGFUL = new Set(['CouponDetail', 'couponDetail', 'rewardConversionTime']);

/**
 * Puts what the server means in place of null and of an empty text for a list. Null stands for "no value" there, as a
 * missing member does, and the app's preset values hold only for the latter, so such a member is removed.
 */
export const readEmptyValues = (value: unknown): void => {
  if (typeof value !== 'object' || value === null) return;
  for (const [name, member] of Object.entries(value)) {
    const isNamed = !Array.isArray(value);
    if (member === null && isNamed && !MEANINGFUL.has(name)) Reflect.deleteProperty(value, name);
    else if (member === '' && isNamed && isListName(name)) Reflect.set(value, name, []);
    else readEmptyValues(member);
  }
};
