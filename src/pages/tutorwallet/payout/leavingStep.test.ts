/*
 * Runs leavingStep over pairs of a shown and a loaded account, where undefined stands for one that
 * hasn't loaded.
 */
import { expect, test } from 'vitest';
import type { BankAccount } from '@/net/records';
import { leavingStep, NO_ACCOUNT } from './leavingStep';

const saved = { bankName: '滙豐', accountNo: '123', fullName: 'CHAN' };

// Number() would accept 'Infinity', '0x1F' and '-3.5', so these rows pin the digits-only rule.
// Outer spaces and an emptied number still save.
test.each<readonly [BankAccount, BankAccount | undefined, string]>([
  [saved, saved, 'leave'],
  [{ ...saved, accountNo: ' 456 ' }, saved, 'save'],
  [{ ...saved, accountNo: '' }, saved, 'save'],
  ...['1-2', '1 2', 'Infinity', '0x1F', '-3.5'].map(
    (accountNo) => [{ ...saved, accountNo }, saved, 'badNumber'] as const,
  ),
  [{ ...NO_ACCOUNT, bankName: '恒生' }, undefined, 'leave'],
  [saved, undefined, 'save'],
])('leaving with %j over %j: %s', (shown, held, step) => {
  expect(leavingStep(shown, held)).toBe(step);
});
