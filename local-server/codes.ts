/** Why a request is refused. */
export const EMAIL_TAKEN = -1101;
export const NOT_LOGGED_IN = -1114;
export const FAILED = -1132;
export const NOT_YOU = -1203;
export const WRONG_STATE = -1303;
export const NO_SUCH_CASE = -1304;
export const NO_SUCH_TUTOR = -1306;
export const BAD_APPLICATION = -1308;
export const REPEATED = -1310;
export const DEPOSIT_NEEDED = -1318;
export const LESSON_NOT_DUE = -1324;
export const SHORT_OF_MONEY = -1804;
export const BAD_PAYMENT = -1806;
export const OVER_LIMIT = -1811;
export const NO_CARD = -1814;
export const CARD_STILL_NEEDED = -1821;
export const BAD_COUPON = -2101;
export const COUPON_HELD_ALREADY = -2104;

/** The `Status` of a case. */
export const CaseIs = { open: 0, matched: 99, expired: 103, deleted: 202 } as const;

/** The `Status` of a room; all above `matched` are closed. */
export const RoomIs = {
  talking: 0,
  tutorProposed: 1,
  studentProposed: 2,
  unpaid: 3,
  matched: 99,
  closedByTutor: 101,
  closedByStudent: 102,
  timedOut: 103,
  lostToRival: 104,
  refused: 201,
} as const;

/** The `Type` of a tutor's entry in a case. The entry of a closed room has the room's code. */
export const EntryIs = { applied: 1, accepted: 2, inRoom: 99, withdrawn: 201, hidden: 202 } as const;

/** The `Status` of a system message. Below 0 and at 2, proposals and payment requests have codes of their own. */
export const BoxIs = {
  open: 0,
  done: 1,
  withdrawn: -1,
  refused: -2,
  overtaken: -3,
  receiptWaits: 2,
  expired: -1,
  calledOff: -4,
} as const;

export const ChargeIs = { notYet: 0, charged: 1, failed: 2 } as const;
export const TransactionIs = { waiting: 0, done: 1, failed: 101 } as const;
export const CouponIs = { usable: 0, used: 1, notForPayment: 5 } as const;

/** The `CaseType`. */
export const Kind = {
  ordinary: 0,
  course: 1,
  earlyBird: 2,
  premium: 3,
  quickMatch: 4,
  fixedCharge: 5,
  any: 7,
  manual: 8,
} as const;
