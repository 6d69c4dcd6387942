import type { BankAccount } from '@/net/records';

/** `closeAction` runs when the tutor leaves by the arrow or the back button. */
interface CoverParams {
  closeAction?: () => void;
  from?: string;
}

export type TutorWalletRoutes = {
  /** With a tutor and a case, a student sees only what was paid for these. */
  AccountTransactionList: { TID?: number; CID?: number } | undefined;
  /** `setStatus` gets the account as the server holds it, when the page is left. */
  TutorBankAccountStatus: { setStatus?: (account: BankAccount) => void } | undefined;
  TutorBankAccountSalaryRecord: undefined;
  TutorWalletBindCreditCard: CoverParams | undefined;
  /** The amount starts at its highest, whatever `price` is missing. */
  TutorAccountDeposit: (CoverParams & { price?: number }) | undefined;
  TutorWalletBindCardDepositPage: undefined;
  AccountWithdrawal: undefined;
  TutorCreditCardPage: { price?: number | string } | undefined;
};
