import { StudentAccountDepositPage } from './payment/StudentAccountDepositPage';
import { receiptPage } from './receipt/ReceiptPage';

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
};
