import { LessonMode } from '@/data/caseKinds';
import { isManualCase, isShortTermCourse, type SomeCase } from '@/marketplace/case/caseRules';
import { toCents, type Wallet } from '@/marketplace/money/balance';

const INDIVIDUAL_DEPOSIT = 300;
const GROUP_DEPOSIT = 500;

export type Means = Pick<Wallet, 'balance' | 'isBindCreditCard'>;

/** Whether a card or the balance covers a case's deposit, and how many dollars are missing. */
export const depositCover = ({ balance, isBindCreditCard }: Means, record: SomeCase) => {
  const deposit = record.TutorialMode2 === LessonMode.oneToOne ? INDIVIDUAL_DEPOSIT : GROUP_DEPOSIT;
  const missingBalance = isBindCreditCard ? 0 : Math.max(0, toCents(deposit - balance));
  return { isCovered: missingBalance === 0, missingBalance };
};

/** Whether to urge the tutor to bind a card; false while the wallet is unknown. */
export const urgesCard = (wallet: Means | undefined, record: SomeCase): boolean =>
  wallet !== undefined &&
  !isShortTermCourse(record) &&
  !isManualCase(record) &&
  !depositCover(wallet, record).isCovered;
