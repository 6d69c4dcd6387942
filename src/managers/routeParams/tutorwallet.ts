import type { Id } from '@/net/envelope';
import type { BankAccount } from '@/net/records';

/** `closeAction` runs when the tutor leaves by the arrow or the back button. */
interface CoverParams {
  closeAction?: () => void;
  from?: string;
}

export type TutorWalletRoutes = {
  /** With `TID` and `CID`, a student sees only what was paid for this case to this tutor. */
  AccountTransactionList: { TID?: Id; CID?: Id } | undefined;
  /** `setStatus` is called when the page is left, with the bank account as the server has it. */
  TutorBankAccountStatus: { setStatus?: (account: BankAccount) => void } | undefined;
  TutorBankAccountSalaryRecord: undefined;
  TutorWalletBindCreditCard: CoverParams | undefined;
  /** `price` is what the balance lacks. The highest amount is chosen at first, whatever `price` is. */
  TutorAccountDeposit: (CoverParams & { price?: number }) | undefined;
  TutorWalletBindCardDepositPage: undefined;
  AccountWithdrawal: undefined;
  TutorCreditCardPage: { price?: number | string } | undefined;
};
