/*
 * Compares only the last part of the translation key that a password pair yields.
 */
import { expect, it } from 'vitest';
import { newPasswordError } from './passwordRules';

// The two length faults have 7 and 21 characters.
it.each([
  ['Abcdefg1', 'Abcdefg1', undefined],
  ['', 'x', 'plsInputnewPw'],
  ['Abcdef1', 'Abcdef1', 'instruc'],
  [`Ab1${'c'.repeat(18)}`, '', 'instruc'],
  ['abcdefg1', 'abcdefg1', 'instruc'],
  ['Abcdefg1', 'Abcdefg2', 'diff'],
])('finds in "%s" and "%s" the fault %s', (password, confirmation, fault) =>
  expect(newPasswordError(password, confirmation)?.split('.').at(-1)).toBe(fault),
);
