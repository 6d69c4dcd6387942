import type { PageParams } from './common';

export type StudentWalletRoutes = {
  StudentCouponScan: PageParams | undefined;
  StudentCouponPage: PageParams | undefined;
  StudentAccountDepositPage: PageParams | undefined;
  TutorCouponScan: PageParams | undefined;
  AccountDepositWechatPay: PageParams | undefined;
  AccountDepositPayMe: PageParams | undefined;
  AccountDepositAliPay: PageParams | undefined;
  AccountDepositFPS: PageParams | undefined;
  AccountDepositOctopus: PageParams | undefined;
  StudentDiscountTopUpPage: PageParams | undefined;
  StudentWithdrawPage: PageParams | undefined;
};
