import { isGroupCase } from '@/marketplace/case/caseRules';
import { toCents, type Wallet } from '@/marketplace/money/balance';
import { ChargeStatus, type MatchCaseRecord } from '@/net/records';

export type HeldCase = Pick<MatchCaseRecord, 'ID' | 'TutorialMode2' | 'ChargeStatus'>;

const DEPOSIT = { individual: 300, group: 500 };

export const hasFailedFee = (record: HeldCase): boolean => record.ChargeStatus === ChargeStatus.failed;

/** The fee that the platform will still charge for a case, after discounts. */
export const feeOf = ({ onHoldCases }: Wallet, { ID }: HeldCase): number =>
  onHoldCases.find(({ CID }) => CID === ID)?.Amount ?? 0;

/** What must stay in the wallet while cases are on hold, and how much can be withdrawn. */
export const withdrawalLimits = (wallet: Wallet, held: readonly HeldCase[]) => {
  const kind: keyof typeof DEPOSIT = held.some(isGroupCase) ? 'group' : 'individual';
  const minDeposit = wallet.isBindCreditCard || wallet.onHoldCases.length === 0 ? 0 : DEPOSIT[kind];
  const chargedFailAmount = toCents(
    held.filter(hasFailedFee).reduce((sum, record) => sum + feeOf(wallet, record), 0),
  );
  const maxWithdrawal = Math.max(0, toCents(wallet.balance - minDeposit - chargedFailAmount));
  return { kind, minDeposit, chargedFailAmount, maxWithdrawal };
};
