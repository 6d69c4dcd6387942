/*
 * Checks which typed amounts and which drafts withdrawalRules accepts, mostly right at the limits.
 */
import { describe, expect, it } from 'vitest';
import { typedAmount, withdrawalRequest } from './withdrawalRules';

const DRAFT = {
  withdrawMethod: 'BankTransfer',
  dollar: 300,
  bankName: '海港銀行',
  bankAccountNum: '0123',
  bankAccountName: '陳大文',
};

describe('a withdrawal', () => {
  it.each([
    ['1,200', 1200],
    ['12.5', 12],
    ['１２．５', 12],
    ['1500.9', 1500],
    ['1501', undefined],
    ['0.5', undefined],
    ['', undefined],
  ])('reads the amount %j as %s', (text, dollar) => {
    // The available 1500.5 counts as 1500, so "1500.9" is cut to 1500 and passes, while "1501" is
    // too much.
    expect(typedAmount(text, 1500.5)).toBe(dollar);
  });

  it('goes out with the number of the account as typed', () => {
    expect(withdrawalRequest(DRAFT, 300)).toMatchObject({ action: 'WD', Amount: 300, bankID: '0123' });
  });

  it.each([
    [{ dollar: 0 }, 300],
    [{ withdrawMethod: '' }, 300],
    [{ bankName: '' }, 300],
    [{ bankAccountNum: '' }, 300],
    [{ bankAccountName: '' }, 300],
    [{}, 299.5],
    [{}, Number.NaN],
  ])('stays back with %j when %d is available', (change, available) => {
    // 299.5 allows only 299, less than the draft's 300; NaN counts as nothing available.
    expect(withdrawalRequest({ ...DRAFT, ...change }, available)).toBeUndefined();
  });
});
