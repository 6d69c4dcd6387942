import { AccountTransactionListPageStudent } from './AccountTransactionListPageStudent';
import { StudentCouponPage } from './coupons/StudentCouponPage';
import { StudentDiscountTopUpPage } from './coupons/StudentDiscountTopUpPage';
import { TutorCouponScan } from './coupons/TutorCouponScan';
import { StudentAccountDepositPage } from './payment/StudentAccountDepositPage';
import { receiptPage } from './receipt/ReceiptPage';
import { StudentWithdrawPage } from './StudentWithdrawPage';

const BankTransfer = receiptPage('BankTransfer');
const FPS = receiptPage('FPS');
const Octopus = receiptPage('Octopus');
const WechatPay = receiptPage('WechatPay');
const PayMe = receiptPage('PayMe');
const AliPay = receiptPage('AliPay');

/** Paying, coupons and the student's wallet, by the name of their screen. */
export const studentWalletScreens = {
  StudentAccountDepositPage: () => StudentAccountDepositPage,
  AccountDepositBankTransferPage: () => BankTransfer,
  AccountDepositFPS: () => FPS,
  AccountDepositOctopus: () => Octopus,
  AccountDepositWechatPay: () => WechatPay,
  AccountDepositPayMe: () => PayMe,
  AccountDepositAliPay: () => AliPay,
  StudentCouponPage: () => StudentCouponPage,
  TutorCouponScan: () => TutorCouponScan,
  StudentDiscountTopUpPage: () => StudentDiscountTopUpPage,
  StudentWithdrawPage: () => StudentWithdrawPage,
  AccountTransactionListPageStudent: () => AccountTransactionListPageStudent,
};
