/*
 * Maps route names to functions that return the page component for each. A component is read when
 * its function is called, not while this object is built, and the receipt routes differ just in
 * the platform they pick from receiptPages.
 */
import { StudentCouponPage } from './coupons/StudentCouponPage';
import { StudentDiscountTopUpPage } from './coupons/StudentDiscountTopUpPage';
import { TutorCouponScan } from './coupons/TutorCouponScan';
import { StudentAccountDepositPage } from './payment/StudentAccountDepositPage';
import { receiptPages } from './receipt/ReceiptPage';
import { StudentWithdrawPage } from './StudentWithdrawPage';

/** Paying, coupons and the student's wallet. */
export const studentWalletScreens = {
  StudentAccountDepositPage: () => StudentAccountDepositPage,
  AccountDepositBankTransfer: () => receiptPages.BankTransfer,
  AccountDepositFPS: () => receiptPages.FPS,
  AccountDepositOctopus: () => receiptPages.Octopus,
  AccountDepositWechatPay: () => receiptPages.WechatPay,
  AccountDepositPayMe: () => receiptPages.PayMe,
  AccountDepositAliPay: () => receiptPages.AliPay,
  StudentCouponPage: () => StudentCouponPage,
  // Both scan routes lead to the same component, so a change to it shows for students and tutors
  // alike.
  StudentCouponScan: () => TutorCouponScan,
  TutorCouponScan: () => TutorCouponScan,
  StudentDiscountTopUpPage: () => StudentDiscountTopUpPage,
  StudentWithdrawPage: () => StudentWithdrawPage,
};
