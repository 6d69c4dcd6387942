import type { BankAccount } from '@/net/records';

export const NO_ACCOUNT: BankAccount = { bankName: '', accountNo: '', fullName: '' };

const FIELDS = ['bankName', 'accountNo', 'fullName'] as const;

const isWhole = (account: BankAccount): boolean => FIELDS.every((field) => account[field].trim());

/** What leaving the page does with the shown account. If `saved` hasn't loaded, only a complete account is saved. */
export const leavingStep = (
  shown: BankAccount,
  saved: BankAccount | undefined,
): 'leave' | 'badNumber' | 'save' => {
  const isToSave = saved ? FIELDS.some((field) => shown[field] !== saved[field]) : isWhole(shown);
  if (!isToSave) return 'leave';
  return /^\d*$/.test(shown.accountNo.trim()) ? 'save' : 'badNumber';
};

/**
 * Whether leaving the app saves the shown account. A tutor who changes one may be looking up its number, so only the
 * first is saved: until then, nothing can be paid out.
 */
export const isFirstAccount = (shown: BankAccount, saved: BankAccount | undefined): boolean =>
  saved !== undefined && !isWhole(saved) && isWhole(shown) && leavingStep(shown, saved) === 'save';
