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
