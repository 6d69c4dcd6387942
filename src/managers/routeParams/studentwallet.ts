import type { Id } from '@/net/envelope';
import type {
  CouponListItem,
  CourseAddOnEntry,
  LessonDateTime,
  MatchCaseRecord,
  TransactionPlatform,
} from '@/net/records';
import type { PageKey } from './common';

/**
 * Called once when a payment was accepted, before the payment's pages close. `isSettledAtOnce` tells by the method
 * whether it is settled or waits for staff; `charge` is the scholarship that a settled one earns.
 */
export type PaymentSuccess = (method: TransactionPlatform, charge?: number) => void;

/** The place in a course that is paid for. */
export interface CoursePayment {
  Code: string;
  Price: number;
  CaseType: number;
  NumOfClass?: number | null;
  PaymentDeadline?: number;
  isEnableReferral?: boolean;
  AdditionItem?: CourseAddOnEntry[];
}

/** Lessons with a premium tutor, whose case the payment makes. */
export interface PremiumBookingDetail {
  CaseType: number;
  ID?: Id | null;
  TID: Id | null;
  Subject?: string | string[] | null;
  Level?: string | null;
  Price: number | null;
  TutorPrice?: number | null;
  HourPerLesson: number | null;
  NumOfClass?: number | null;
  TutorialMode2?: number | null;
  TutorialMode3?: number | null;
  isTrialLesson?: boolean | null;
  isTrialDiscount?: boolean | null;
  isFirstMatched?: boolean;
  LessonDateTime?: LessonDateTime[];
}

export interface DepositPageParams {
  /** The agreed lessons of a chatroom, or a course. */
  caseDetail?: MatchCaseRecord | CoursePayment;
  /** 3 pays for `CaseDetail` instead. */
  CaseType?: number;
  CaseDetail?: PremiumBookingDetail;
  isMatchedBefore?: boolean;
  go_back_key?: PageKey;
  paymentSuccess?: PaymentSuccess;
  /** Runs when the student leaves without paying. */
  goBackAction?: () => void;
  isHideCoupon?: boolean;
}

/** What the pages take on which a receipt is uploaded. */
export interface ReceiptPageParams {
  price: number;
  /** Tutors only. */
  adminFee?: number;
  caseDetail?: { ID?: Id | null; TID?: Id | null; Code?: string };
  /** With 3 the whole `caseDetail` is sent, and leaving the page is up to `paymentSuccess`. */
  caseType?: number;
  selectedScholarship?: number;
  couponCode?: string | null;
  referralID?: number | null;
  go_back_key?: PageKey;
  paymentSuccess?: PaymentSuccess;
}

/** One whole choice of a discount, which replaces the one before. `discount` is a percentage coupon's share. */
export type UpdateAmount = (
  scholarship: number,
  couponValue: number,
  couponCode: string | null,
  discount?: number,
) => void;

export interface CouponEntryParams {
  code?: string;
  from?: string;
  /** Gets the code that was added. */
  onNavigateBack?: (code: string) => void;
}

export type StudentWalletRoutes = {
  StudentAccountDepositPage: DepositPageParams;
  AccountDepositBankTransfer: ReceiptPageParams;
  AccountDepositWechatPay: ReceiptPageParams;
  AccountDepositPayMe: ReceiptPageParams;
  AccountDepositAliPay: ReceiptPageParams;
  AccountDepositFPS: ReceiptPageParams;
  AccountDepositOctopus: ReceiptPageParams;
  StudentCouponPage: (CouponEntryParams & { CouponCode?: string; imageUrl?: string }) | undefined;
  StudentCouponScan: CouponEntryParams | undefined;
  TutorCouponScan: CouponEntryParams | undefined;
  StudentDiscountTopUpPage:
    | { couponDetailArr?: CouponListItem[]; scholarship?: number; updateAmount?: UpdateAmount }
    | undefined;
  StudentWithdrawPage: undefined;
};
