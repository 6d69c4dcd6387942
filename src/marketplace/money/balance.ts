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
  };
};

/** The scholarship that can pay: whole dollars. */
export const spendableScholarship = ({ scholarship }: Wallet): number => Math.max(0, Math.floor(scholarship));

export const isVIP = ({ isBindCreditCard, balance }: Wallet): boolean =>
  isBindCreditCard || balance > VIP_ABOVE;

/** A balance with two decimals. A debt has its minus set apart: " - 20.00". */
export const balanceText = (dollars: number): string => (dollars < 0 ? ' - ' : '') + getFormatDollar(dollars);
