import type { AccountBalance, OnHoldAmount } from '@/net/records';
import { getFormatDollar } from '@/tools/texts';

export interface Wallet {
  balance: number;
  onHold: number;
  /** The balance less what is on hold; may be negative. */
  net: number;
  onHoldCases: OnHoldAmount[];
  isBindCreditCard: boolean;
  scholarship: number;
  /** What waiting receipts hold of the scholarship, by case. */
  onHoldScholarships: OnHoldAmount[];
}

const VIP_ABOVE = 300;

/** Sums of dollars and cents leave binary dust, such as 0.30000000000000004. */
export const toCents = (dollars: number): number => Math.round(dollars * 100) / 100;

const amountOf = (value?: number | string) => Number(value) || 0;

/** The answer of `getAccountBalance` as numbers; what it lacks counts as nothing. */
export const readWallet = ([record = {}]: readonly AccountBalance[]): Wallet => {
  const [balance, onHold] = [amountOf(record.Balance), amountOf(record.OnHoldBalance)];
  return {
    balance,
    onHold,
    net: toCents(balance - onHold),
    onHoldCases: record.OnHoldBalanceDetail ?? [],
    isBindCreditCard: record.isBindCreditCard === true,
    scholarship: amountOf(record.ScholarShip),
    onHoldScholarships: record.OnHoldScholarshipDetail ?? [],
  };
};

/** The scholarship that no other payment holds. */
export const freeScholarship = ({ scholarship, onHoldScholarships }: Wallet, caseId?: number): number => {
  const heldElsewhere = onHoldScholarships.filter(({ CID }) => CID !== caseId);
  return Math.max(0, toCents(heldElsewhere.reduce((free, { Amount }) => free - Amount, scholarship)));
};

export const isVIP = ({ isBindCreditCard, balance }: Wallet): boolean =>
  isBindCreditCard || balance > VIP_ABOVE;

/** A balance with two decimals, a debt with its minus set apart. */
export const balanceText = (dollars: number): string => (dollars < 0 ? ' - ' : '') + getFormatDollar(dollars);
