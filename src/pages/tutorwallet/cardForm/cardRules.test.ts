/*
 * Checks the card rules at a fixed time and the grouping of partly typed fields.
 */
import { expect, test } from 'vitest';
import { cardProblem, formatExpiry, formatNumber } from './cardRules';

const card = { cardNumber: '5555 5555 5555 4444', expiredDate: '03/27', cvc: '123' };

// Each row changes the valid card above. The unchanged card expires in 03/27, which shows that a
// card still works during its last month.
test.each([
  [{}, undefined],
  [{ cardNumber: '', cvc: '' }, 'inputCardNo'],
  [{ cardNumber: '5555 5555 5555 4445', expiredDate: '' }, 'inputCorrectNo'],
  [{ expiredDate: '02/27' }, 'inputCorrectExpireDate'],
  [{ expiredDate: '13/29' }, 'inputCorrectExpireDate'],
  [{ cvc: '12' }, 'inputCorrectSecurityCode'],
])('a card with %j in March 2027: %s', (change, problem) => {
  // Months count from 0 in Date.UTC, so 2 is March.
  expect(cardProblem({ ...card, ...change }, Date.UTC(2027, 2, 15))).toBe(problem);
});

test('the fields are grouped as they are typed', () => {
  expect(['', '1234', '12345', '1234 '].map(formatNumber)).toEqual(['', '1234', '1234 5', '1234']);
  expect(['1', '2', '123', '12/', '12/25'].map(formatExpiry)).toEqual(['1', '02', '12/3', '12', '12/25']);
});
