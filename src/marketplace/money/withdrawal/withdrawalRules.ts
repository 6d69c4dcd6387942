import type { TransactionRequest } from '@/net/records';

export interface Payee {
  bankName: string;
  bankAccountNum: string;
  bankAccountName: string;
}

export interface WithdrawalDraft extends Payee {
  /** Empty until one is chosen. */
  withdrawMethod: string;
  dollar: number;
}

export const NO_PAYEE: Payee = { bankName: '', bankAccountNum: '', bankAccountName: '' };

/** The highest amount that can be withdrawn. Only whole dollars are paid out. */
export const mostToWithdraw = (available: number): number => Math.max(0, Math.floor(available) || 0);

const isAllowed = (dollar: number, available: number) => dollar > 0 && dollar <= mostToWithdraw(available);

/** Reads whole dollars from a typed amount. Undefined if that much can't be withdrawn. */
export const typedAmount = (text: string, available: number): number | undefined => {
  const [whole = ''] = text.normalize('NFKC').split(/[.。]/);
  const dollar = Number(whole.replace(/\D/g, ''));
  return isAllowed(dollar, available) ? dollar : undefined;
};

/** The request for a withdrawal. Undefined while the form is incomplete or asks for too much. */
export const withdrawalRequest = (
  draft: WithdrawalDraft,
  available: number,
): TransactionRequest | undefined => {
  const { withdrawMethod, dollar, bankName, bankAccountNum, bankAccountName } = draft;
  const hasPayee = bankName && bankAccountNum && bankAccountName;
  if (withdrawMethod !== 'BankTransfer' || !hasPayee || !isAllowed(dollar, available)) return undefined;
  return {
    action: 'WD',
    platform: withdrawMethod,
    Amount: dollar,
    BankName: bankName,
    bankID: bankAccountNum,
    AccountName: bankAccountName,
  };
};
