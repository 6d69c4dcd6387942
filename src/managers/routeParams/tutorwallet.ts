import type { PageParams } from './common';

export type TutorWalletRoutes = {
  /** With a tutor and a case, a student sees only what was paid for these. */
  AccountTransactionList: { TID?: number; CID?: number } | undefined;
  TutorBankAccountStatus: PageParams | undefined;
  TutorBankAccountSalaryRecord: PageParams | undefined;
  TutorWalletBindCreditCard: PageParams | undefined;
  TutorAccountDeposit: PageParams | undefined;
  TutorWalletBindCardDepositPage: PageParams | undefined;
  AccountWithdrawal: PageParams | undefined;
  TutorCreditCardPage: PageParams | undefined;
};
