/*
 * Collects the wallet's pages under their screen names. Each entry is a function that returns the
 * component itself, not a drawn element.
 */
import { TutorCreditCardPage } from './cardForm/TutorCreditCardPage';
import {
  TutorAccountDepositPage,
  TutorWalletBindCardDepositPage,
  TutorWalletBindCreditCardPage,
} from './cover/pages';
import { TutorBankAccountStatusPage } from './payout/TutorBankAccountStatusPage';
import { TutorBankAccountSalaryRecordPage } from './salary/TutorBankAccountSalaryRecordPage';
import { AccountWithdrawalPage } from './withdrawal/AccountWithdrawalPage';

/** The tutor's wallet. */
export const tutorWalletScreens = {
  TutorWalletBindCreditCard: () => TutorWalletBindCreditCardPage,
  TutorWalletBindCardDepositPage: () => TutorWalletBindCardDepositPage,
  TutorAccountDeposit: () => TutorAccountDepositPage,
  TutorCreditCardPage: () => TutorCreditCardPage,
  AccountWithdrawal: () => AccountWithdrawalPage,
  // The page reads its parameters under this same name, so the two must change together. Several
  // names here differ from their component's by the ending "Page".
  TutorBankAccountStatus: () => TutorBankAccountStatusPage,
  TutorBankAccountSalaryRecord: () => TutorBankAccountSalaryRecordPage,
};
