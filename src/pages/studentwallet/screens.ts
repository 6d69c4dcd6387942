import { AccountTransactionListPageStudent } from './AccountTransactionListPageStudent';
import { StudentCouponPage } from './coupons/StudentCouponPage';
import { StudentDiscountTopUpPage } from './coupons/StudentDiscountTopUpPage';
import { TutorCouponScan } from './coupons/TutorCouponScan';
import { StudentAccountDepositPage } from './payment/StudentAccountDepositPage';
import { receiptPages } from './receipt/ReceiptPage';
import { StudentWithdrawPage } from './StudentWithdrawPage';

/** Paying, coupons and the student's wallet, by the name of their screen. */
export const studentWalletScreens = {
  StudentAccountDepositPage: () => StudentAccountDepositPage,
  AccountDepositBankTransferPage: () => receiptPages.BankTransfer,
  AccountDepositFPS: () => receiptPages.FPS,
  AccountDepositOctopus: () => receiptPages.Octopus,
  AccountDepositWechatPay: () => receiptPages.WechatPay,
  AccountDepositPayMe: () => receiptPages.PayMe,
  AccountDepositAliPay: () => receiptPages.AliPay,
  StudentCouponPage: () => StudentCouponPage,
  TutorCouponScan: () => TutorCouponScan,
  StudentDiscountTopUpPage: () => StudentDiscountTopUpPage,
  StudentWithdrawPage: () => StudentWithdrawPage,
  AccountTransactionListPageStudent: () => AccountTransactionListPageStudent,
};
