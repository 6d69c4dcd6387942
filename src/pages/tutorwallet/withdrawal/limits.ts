/*
 * Works out what a tutor must leave in the wallet: one deposit, plus the fees that could not be
 * charged.
 */
import { getTutorialPrice } from '@/data/fees';
import { isGroupCase, type SomeCase } from '@/marketplace/case/caseRules';
import { toCents, type Wallet } from '@/marketplace/money/balance';
import { ChargeStatus, type MatchCaseRecord } from '@/net/records';

export type HeldCase = SomeCase & Pick<MatchCaseRecord, 'ChargeStatus'>;

const DEPOSIT = { individual: 300, group: 500 };

export const hasFailedFee = (record: HeldCase): boolean => record.ChargeStatus === ChargeStatus.failed;

/** What must stay in the wallet while cases are on hold, and how much can be withdrawn. */
export const withdrawalLimits = (wallet: Wallet, held: readonly HeldCase[]) => {
  const kind: keyof typeof DEPOSIT = held.some(isGroupCase) ? 'group' : 'individual';
  // One deposit covers all cases, and a single group case raises it to 500. A bound card replaces
  // it.
  const minDeposit = wallet.isBindCreditCard || wallet.onHoldCases.length === 0 ? 0 : DEPOSIT[kind];
  // A NaN fee becomes 0; otherwise it would turn the sum and the maximum into NaN.
  const chargedFailAmount = held
    .filter(hasFailedFee)
    .reduce((sum, record) => sum + (getTutorialPrice(record) || 0), 0);
  // A balance of 250 against a deposit of 300 gives 0, not -50.
  const maxWithdrawal = Math.max(0, toCents(wallet.balance - minDeposit - chargedFailAmount));
  return { kind, minDeposit, chargedFailAmount, maxWithdrawal };
};
