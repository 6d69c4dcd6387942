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
 * Called once when a payment has been accepted, before its pages close. `isSettledAtOnce(method)` tells whether the
 * payment is settled, or waits for staff to check a receipt. `charge` is the scholarship earned by a settled one.
 */
export type PaymentSuccess = (method: TransactionPlatform, charge?: number) => void;

/** A live course that the student pays for. */
export interface CoursePayment {
  Code: string;
  Price: number;
  CaseType: number;
  NumOfClass?: number | null;
  PaymentDeadline?: number;
  isEnableReferral?: boolean;
  AdditionItem?: CourseAddOnEntry[];
}

/** Lessons with a premium tutor. The payment itself creates their case. */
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
  /** 3 means a booking with a premium tutor: then `CaseDetail` is paid for, not `caseDetail`. */
  CaseType?: number;
  CaseDetail?: PremiumBookingDetail;
  isMatchedBefore?: boolean;
  go_back_key?: PageKey;
  paymentSuccess?: PaymentSuccess;
  /** Runs when the student leaves without paying. */
  goBackAction?: () => void;
  isHideCoupon?: boolean;
}

/** The parameters of the pages on which a receipt is uploaded. */
export interface ReceiptPageParams {
  price: number;
  /** Only used for tutors. */
  adminFee?: number;
  caseDetail?: { ID?: Id | null; TID?: Id | null; Code?: string };
  /**
   * 3 means a booking with a premium tutor: the whole `caseDetail` is sent, and `paymentSuccess` must leave the page.
   */
  caseType?: number;
  selectedScholarship?: number;
  couponCode?: string | null;
  referralID?: number | null;
  go_back_key?: PageKey;
  paymentSuccess?: PaymentSuccess;
}

/** Sets scholarship and coupon together, replacing the last choice. `discount` is the share of a percentage coupon. */
export type UpdateAmount = (
  scholarship: number,
  couponValue: number,
  couponCode: string | null,
  discount?: number,
) => void;

export interface CouponEntryParams {
  code?: string;
  from?: string;
  /** Called with the coupon code that was added. */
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
