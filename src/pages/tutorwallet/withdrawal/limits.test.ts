import { expect, test } from 'vitest';
import { readWallet } from '@/marketplace/money/balance';
import { type HeldCase, withdrawalLimits } from './limits';

type Held = Partial<HeldCase>;

const single = { TutorialMode2: 0 };
const failed = { ChargeStatus: 2 };

/** Each case holds a fee of $500, which a coupon has lowered. */
const limitsOf = (Balance: number, isBindCreditCard: boolean, held: Held[]) => {
  const cases = held.map((record, ID) => ({ TutorialMode2: 0, ...record, ID }));
  const OnHoldBalanceDetail = cases.map(({ ID }) => ({ CID: ID, Amount: 500 }));
  return withdrawalLimits(readWallet([{ Balance, isBindCreditCard, OnHoldBalanceDetail }]), cases);
};

test.each<[string, number, boolean, Held[], number]>([
  ['nothing on hold', 1000, false, [], 1000],
  ['a one-to-one case', 1000, false, [single], 700],
  ['a group among the cases', 1000, false, [single, { TutorialMode2: 1 }], 500],
  ['a card in place of the deposit', 1000, true, [single], 1000],
  ['less than the deposit', 250, false, [single], 0],
  ['two failed fees', 2000, true, [failed, single, failed], 1000],
])('the most to withdraw with %s', (_, balance, hasCard, held, most) => {
  expect(limitsOf(balance, hasCard, held).maxWithdrawal).toBe(most);
});
