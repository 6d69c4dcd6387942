import { AccountTransactionListPage } from './AccountTransactionListPage';
import { TutorCreditCardPage } from './cardForm/TutorCreditCardPage';
import {
  TutorAccountDepositPage,
  TutorWalletBindCardDepositPage,
  TutorWalletBindCreditCardPage,
} from './cover/pages';
import { TutorBankAccountStatusPage } from './payout/TutorBankAccountStatusPage';
import { TutorBankAccountSalaryRecordPage } from './salary/TutorBankAccountSalaryRecordPage';
import { AccountWithdrawalPage } from './withdrawal/AccountWithdrawalPage';

/** The tutor's wallet, by the name of the screen. */
export const tutorWalletScreens = {
  TutorWalletBindCreditCardPage: () => TutorWalletBindCreditCardPage,
  TutorWalletBindCardDepositPage: () => TutorWalletBindCardDepositPage,
  TutorAccountDepositPage: () => TutorAccountDepositPage,
  AccountTransactionListPage: () => AccountTransactionListPage,
  TutorCreditCardPage: () => TutorCreditCardPage,
  AccountWithdrawalPage: () => AccountWithdrawalPage,
  TutorBankAccountStatusPage: () => TutorBankAccountStatusPage,
  TutorBankAccountSalaryRecordPage: () => TutorBankAccountSalaryRecordPage,
};
