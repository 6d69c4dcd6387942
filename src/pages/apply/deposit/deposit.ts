import { LessonMode } from '@/data/caseKinds';
import { isManualCase, isShortTermCourse, type SomeCase } from '@/marketplace/case/caseRules';
import { toCents, type Wallet } from '@/marketplace/money/balance';

const INDIVIDUAL_DEPOSIT = 300;
const GROUP_DEPOSIT = 500;

export type Means = Pick<Wallet, 'balance' | 'isBindCreditCard'>;

/** Whether a card or the balance stands in for a case's deposit, and else how many dollars are missing. */
export const depositCover = ({ balance, isBindCreditCard }: Means, record: SomeCase) => {
  const deposit = record.TutorialMode2 === LessonMode.oneToOne ? INDIVIDUAL_DEPOSIT : GROUP_DEPOSIT;
  const missingBalance = isBindCreditCard ? 0 : Math.max(0, toCents(deposit - balance));
  return { isCovered: missingBalance === 0, missingBalance };
};

/** Nobody is urged to bind a card while the wallet is unknown. */
export const urgesCard = (wallet: Means | undefined, record: SomeCase): boolean =>
  wallet !== undefined &&
  !isShortTermCourse(record) &&
  !isManualCase(record) &&
  !depositCover(wallet, record).isCovered;
