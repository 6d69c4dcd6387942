import { ApplyResultCode, CouponResultCode } from '@/net/records';

/** The codes with which requests are refused. */
export const EMAIL_TAKEN = -1101;
export const NOT_LOGGED_IN = -1114;
export const FAILED = -1132;
export const NOT_YOU = -1203;
export const WRONG_STATE = -1303;
export const NO_SUCH_CASE = -1304;
export const NO_SUCH_TUTOR = -1306;
export const BAD_APPLICATION = -1308;
export const REPEATED = -1310;
/** The tutor teaches others at that time. */
export const LESSONS_OVERLAP = -1314;
/** The request was carried out, but staff must still decide about a refund. */
export const REFUND_BY_STAFF = -1317;
export const DEPOSIT_NEEDED = -1318;
export const LESSON_NOT_DUE = -1324;
export const BANNED = ApplyResultCode.banned;
export const SHORT_OF_MONEY = -1804;
export const BAD_PAYMENT = -1806;
export const OVER_LIMIT = -1811;
export const NO_CARD = -1814;
export const CARD_STILL_NEEDED = -1821;
export const BAD_COUPON = -2101;
export const UNUSABLE_CODE = CouponResultCode.unusable;
