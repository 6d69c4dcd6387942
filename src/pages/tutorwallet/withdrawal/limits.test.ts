import { expect, test } from 'vitest';
import { readWallet } from '@/marketplace/money/balance';
import { feeOf, type HeldCase, withdrawalLimits } from './limits';

const single = { CaseType: 5, Level: 'F4', Subject: ['math'], Price: 200, HourPerLesson: 1 };
const failed = { ...single, ChargeStatus: 2 };
const fee = feeOf(failed);

const limitsOf = (Balance: number, isBindCreditCard: boolean, held: HeldCase[]) => {
  const OnHoldBalanceDetail = held.map((_, CID) => ({ CID, Amount: 100 }));
  return withdrawalLimits(readWallet([{ Balance, isBindCreditCard, OnHoldBalanceDetail }]), held);
};

test.each<[string, number, boolean, HeldCase[], number]>([
  ['nothing on hold', 1000, false, [], 1000],
  ['a one-to-one case', 1000, false, [single], 700],
  ['a group among the cases', 1000, false, [single, { ...single, TutorialMode2: 1 }], 500],
  ['a card in place of the deposit', 1000, true, [single], 1000],
  ['less than the deposit', 250, false, [single], 0],
  ['two failed fees', 2000, true, [failed, single, failed], 2000 - 2 * fee],
  [
    'a failed fee of a level without a charge',
    2000,
    true,
    [failed, { ...failed, Level: 'unknown' }],
    2000 - fee,
  ],
])('the most to withdraw with %s', (_, balance, hasCard, held, most) => {
  expect(fee).toBeGreaterThan(0);
  expect(limitsOf(balance, hasCard, held).maxWithdrawal).toBe(most);
});
