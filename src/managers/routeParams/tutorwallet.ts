import type { PageParams } from './common';

export type TutorWalletRoutes = {
  AccountTransactionList: PageParams | undefined;
  TutorBankAccountStatus: PageParams | undefined;
  TutorBankAccountSalaryRecord: PageParams | undefined;
  TutorWalletBindCreditCard: PageParams | undefined;
  TutorAccountDeposit: PageParams | undefined;
  AccountDepositBankTransfer: PageParams | undefined;
  TutorWalletBindCardDepositPage: PageParams | undefined;
  AccountWithdrawal: PageParams | undefined;
  TutorCreditCardPage: PageParams | undefined;
};
