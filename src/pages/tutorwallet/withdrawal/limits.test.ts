/*
 * Checks the maximum withdrawal for balances with different cases on hold.
 */
import { expect, test } from 'vitest';
import { CaseType } from '@/data/caseKinds';
import { readWallet } from '@/marketplace/money/balance';
import { type HeldCase, withdrawalLimits } from './limits';

/**
 * It has no charge status, so it calls for a deposit but adds no failed fee.
 */
const single = { TutorialMode2: 0 };
/** The platform's fee for it is twice the price. */
const failed = (Price: number): HeldCase => ({
  ...{ CaseType: CaseType.manual, TutorSideUnLockTime: Date.now(), TutorialMode2: 0 },
  ...{ Price, HourPerLesson: 1, ChargeStatus: 2 },
});
/** Without a level, nobody can tell its fee. */
const withoutLevel = { ...single, CaseType: CaseType.fixedCharge, ChargeStatus: 2 };

// Columns: name, balance, whether a card is bound, held cases, expected maximum. Two failed fees
// give 1000 - 300 - 200 - 150 = 350; the fee that can't be worked out counts as 0, so 1000 - 300 -
// 200 = 500.
test.each<[string, number, boolean, HeldCase[], number]>([
  ['nothing on hold', 1000, false, [], 1000],
  ['a one-to-one case', 1000, false, [single], 700],
  ['a group among the cases', 1000, false, [single, { TutorialMode2: 1 }], 500],
  ['a card in place of the deposit', 1000, true, [single], 1000],
  ['less than the deposit', 250, false, [single], 0],
  ['two failed fees', 1000, false, [failed(100), single, failed(75)], 350],
  ["a failed fee that can't be worked out", 1000, false, [failed(100), withoutLevel], 500],
])('the most to withdraw with %s', (_, Balance, isBindCreditCard, held, most) => {
  // What a coupon leaves of the fees is on hold.
  const OnHoldBalanceDetail = held.map((_case, CID) => ({ CID, Amount: 10 }));
  // Each held case needs an entry here, as the deposit depends on the wallet's own list. The
  // amounts of 10 don't change any expected result.
  const wallet = readWallet([{ Balance, isBindCreditCard, OnHoldBalanceDetail }]);
  expect(withdrawalLimits(wallet, held).maxWithdrawal).toBe(most);
});
