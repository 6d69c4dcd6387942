/*
 * Checks how a wallet is read from the server's record, who counts as a VIP, and how a balance is
 * written.
 */
import { describe, expect, it } from 'vitest';
import { balanceText, isVIP, readWallet } from './balance';

describe('a wallet', () => {
  // Covers an amount that arrives as text and a missing balance, which counts as 0.
  it.each([
    [{ Balance: '1000', OnHoldBalance: 200 }, 800],
    [{ Balance: 100.3, OnHoldBalance: 0.1 }, 100.2],
    [{ OnHoldBalance: 150 }, -150],
  ])('of %j has %d free', (record, net) => {
    expect(readWallet([record]).net).toBe(net);
  });

  it('makes a VIP above 300 or with a card', () => {
    // Exactly 300 is not enough, while a card suffices even with a debt.
    const records = [{ Balance: 300 }, { Balance: 301 }, { Balance: -5, isBindCreditCard: true }];
    expect(records.map((record) => isVIP(readWallet([record])))).toEqual([false, true, true]);
  });

  it('writes a debt with its sign, and no deposit without one', () => {
    expect([234.5, -300, -0].map(balanceText)).toEqual(['234.50', ' - 300.00', '0.00']);
  });
});
