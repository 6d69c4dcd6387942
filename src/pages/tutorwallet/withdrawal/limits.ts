import { getTutorialPrice, type PricedCase } from '@/data/fees';
import { toCents, type Wallet } from '@/marketplace/money/balance';
import { ChargeStatus, type MatchCaseRecord } from '@/net/records';

export type HeldCase = PricedCase & Pick<MatchCaseRecord, 'ChargeStatus'>;

const DEPOSIT = { individual: 300, group: 500 };

export const hasFailedFee = (record: HeldCase): boolean => record.ChargeStatus === ChargeStatus.failed;

/** A level without a charge has no fee. */
export const feeOf = (record: HeldCase): number => Math.max(0, getTutorialPrice(record) || 0);

/** What has to stay in the wallet while cases are on hold, and what is left to withdraw. */
export const withdrawalLimits = (wallet: Wallet, held: readonly HeldCase[]) => {
  const kind: keyof typeof DEPOSIT = held.some((record) => Number(record.TutorialMode2) === 1)
    ? 'group'
    : 'individual';
  const minDeposit = wallet.isBindCreditCard || wallet.onHoldCases.length === 0 ? 0 : DEPOSIT[kind];
  const chargedFailAmount = toCents(
    held.filter(hasFailedFee).reduce((sum, record) => sum + feeOf(record), 0),
  );
  const maxWithdrawal = Math.max(0, toCents(wallet.balance - minDeposit - chargedFailAmount));
  return { kind, minDeposit, chargedFailAmount, maxWithdrawal };
};
