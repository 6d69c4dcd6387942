import type { AccountBalance, OnHoldAmount } from '@/net/records';
import { getFormatDollar } from '@/tools/texts';

export interface Wallet {
  balance: number;
  onHold: number;
  /** `balance` minus `onHold`. It can be negative. */
  net: number;
  onHoldCases: OnHoldAmount[];
  isBindCreditCard: boolean;
  scholarship: number;
  /** The parts of the scholarship held by receipts that staff still check, by case. */
  onHoldScholarships: OnHoldAmount[];
}

const VIP_ABOVE = 300;

/** Rounds to cents. Sums of dollars and cents are inexact, such as 0.30000000000000004. */
export const toCents = (dollars: number): number => Math.round(dollars * 100) / 100;

const amountOf = (value?: number | string) => Number(value) || 0;

/** Reads the reply of `getAccountBalance`. A missing amount counts as 0. */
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

/** How much of the scholarship can pay for a case: whole dollars that payments for other cases don't hold. */
export const spendableScholarship = (
  { scholarship, onHoldScholarships }: Wallet,
  caseId?: number,
): number => {
  const heldElsewhere = onHoldScholarships.filter(({ CID }) => CID !== caseId);
  const free = toCents(heldElsewhere.reduce((rest, { Amount }) => rest - Amount, scholarship));
  return Math.max(0, Math.floor(free));
};

export const isVIP = ({ isBindCreditCard, balance }: Wallet): boolean =>
  isBindCreditCard || balance > VIP_ABOVE;

/** A balance with two decimals. A debt has its minus set apart: " - 20.00". */
export const balanceText = (dollars: number): string => (dollars < 0 ? ' - ' : '') + getFormatDollar(dollars);
