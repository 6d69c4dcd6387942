import type { Id } from '../envelope';

/** The account that a tutor's earnings go to. */
export interface BankAccount {
  bankName: string;
  accountNo: string;
  fullName: string;
}

/** The card bound to an account, as far as the platform knows it. */
export interface CreditCardDetail {
  /** "Visa", "MasterCard", "American Express" or another. */
  brand: string;
  cardNumLastFour: string;
  exp_month: number;
  exp_year: number;
}

/** Money held against one case. */
export interface OnHoldAmount {
  CID: number;
  Amount: number;
}

/** Hong Kong dollars, like all money here. An absent amount counts as 0. */
export interface AccountBalance {
  /** May be negative, and may come as a numeric text. */
  Balance?: number | string;
  /** The part of the balance that is held against cases. */
  OnHoldBalance?: number | string;
  OnHoldBalanceDetail?: OnHoldAmount[];
  isBindCreditCard?: boolean;
  /** A student's scholarship credit. */
  ScholarShip?: number;
  ScholarShipUsed?: number;
  /** A student's matched cases since the `CMStartTime` of the request. */
  StudentCaseMatchCount?: number;
}

/**
 * DP deposit, WD withdrawal, CM matching fee or tuition, RF refund, CRF other credit, SP penalty, CE earnings of a
 * match, AF admin fee, CR course application.
 */
export type TransactionAction = 'DP' | 'WD' | 'CM' | 'RF' | 'CRF' | 'SP' | 'CE' | 'AF' | 'CR';

export const TransactionStatus = { waiting: 0, done: 1, failed: 101 } as const;
export type TransactionStatus = (typeof TransactionStatus)[keyof typeof TransactionStatus];

/** Paid by a receipt, which staff check. */
export type ReceiptPlatform = 'BankTransfer' | 'FPS' | 'Octopus' | 'WechatPay' | 'PayMe' | 'AliPay';

/** How money came or went. "TevrinWallet" and "System" are set by the server only. */
export type TransactionPlatform =
  ReceiptPlatform | 'CreditCard' | 'AliPayBusiness' | 'Scholarship' | 'TevrinWallet' | 'System';

/** A deposit ("DP") or withdrawal ("WD") as a page asks for it. */
export interface TransactionRequest {
  action: 'DP' | 'WD';
  platform: TransactionPlatform;
  Amount: number;
  /** The receipt. */
  base64Image?: string;
  /** The card-payment service's token for the card. */
  Token?: string;
  ProductID?: string;
  CID?: Id;
  TID?: Id;
  /** The course paid for. */
  Code?: string;
  scholarship?: number | string;
  couponCode?: string | null;
  CaseDetail?: unknown;
  ReferralID?: Id | null;
  BankName?: string;
  /** The account's number. */
  bankID?: string;
  AccountName?: string;
  AccountPhone?: string;
}

/** A `TransactionRequest` as the server gets it. */
export interface TransactionDetail {
  Action: 'DP' | 'WD';
  Platform: TransactionPlatform;
  Amount: number;
  Photo?: string;
  BankName?: string;
  bankID?: string;
  AccountName?: string;
  AccountPhone?: string;
  CID?: Id;
  TID?: Id;
  Code?: string;
  Token?: string;
  ProductID?: string;
  Scholarship?: number | null;
  CouponCode?: string | null;
  /** The whole case, when a premium tutor is paid for. */
  CaseDetail?: unknown;
  ReferralID?: Id | null;
}

/** One movement of money in a history. */
export interface Transaction {
  Action: TransactionAction;
  Platform?: TransactionPlatform;
  Status: TransactionStatus;
  /** When it was made; also the cursor of a paged history. */
  ApplyDate: number;
  /** `Action` decides whether money came or went, whatever the sign here. */
  Amount: number;
  CID?: number | null;
}

export interface TutorTransaction extends Transaction {
  /** On a "CM" row that charges a penalty. */
  PenaltyCM?: boolean;
}

export interface StudentTransaction extends Transaction {
  LastUpdate?: number;
  ScholarshipApplied?: number;
  CouponPrice?: number;
}

export interface TransactionHistoryEntry {
  Detail: TutorTransaction;
}

export interface StudentTransactionHistoryEntry {
  TransactionStudent: StudentTransaction;
}

/** A payment to a tutor for one period of lessons. */
export interface SalaryDetail {
  /** Also the cursor of the paged list. */
  CreateDate: number;
  CID: number;
  /** A `TransactionStatus`; any other value means applied for. */
  Status: number;
  Amount: number;
  PenaltyAmount?: number;
  LessonAbsent?: number;
  LessonFinished?: number;
  PaymentTime?: number;
  /** 0 bank transfer, 1 credit card, 2 WeChat Pay, 3 AliPay, 4 PayMe. */
  PaymentMethod?: 0 | 1 | 2 | 3 | 4 | 'System';
  LessonStartTime?: number;
  LessonPriceGroup?: { LessonTime: number; isTrialLesson?: boolean }[];
}

export interface SalaryRecord {
  SalaryDetail: SalaryDetail;
}

/** 0 usable, 1 used or redeemed, 5 valid but not for a payment; any other is not valid. */
export type CouponStatus = number;

/** 1 (also when absent or unknown) money off, 4 notes, 5 gift by a swipe, 6 gift to reserve, 7 event, 8 course. */
export type CouponType = number;

export interface CouponRestrictions {
  /** The only kind of case that the coupon is for; 7 is any kind, 6 a course. */
  CaseType?: number;
  /** If present, the coupon is only for these levels; an empty list fits no case. */
  StudentLevel?: string[];
}

/** A coupon that an account holds. */
export interface Coupon extends CouponRestrictions {
  Code: string;
  CreateTime?: number;
  /** Only for display. `Status` tells whether the coupon is valid. */
  ExpiredTime?: number;
  ShareCode?: string;
  Status: CouponStatus;
}

/** `resCode` of entering a code. */
export const CouponResultCode = { unusable: -2104 } as const;

/** What the coupons of one code are worth. */
export interface CouponDefinition extends CouponRestrictions {
  Code: string;
  Name: string;
  Type?: CouponType;
  /** Money off. */
  Price?: number;
  /** The share of the price that is still to be paid, such as 0.85. Only used if `Price` isn't positive. */
  Discount?: number;
  NotesURL?: string;
  /** Where a gift is reserved. */
  URL?: string;
  Description?: string;
}

/** A user's coupon together with its definition. */
export type CouponListItem = Omit<Coupon, keyof CouponRestrictions> & CouponDefinition;

/** The answer to an entered code. */
export interface AddedCoupon {
  Type?: CouponType;
  CourseCode?: string;
}

/** A student's coins or a tutor's passes, and the number of daily check-ins in a row. */
export interface TevrinCoinInfo {
  Balance: number;
  NumOfCheckinDay: number;
  /** Time of the last check-in. */
  CheckinDate?: number | string | null;
}

export interface TevrinCoinReward {
  RewardID: Id;
  Name: string;
  /** Also says what the reward costs. */
  Description: string;
}
