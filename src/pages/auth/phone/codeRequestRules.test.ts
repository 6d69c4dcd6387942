/*
 * Checks `phoneError` against an empty number, one of seven digits and one of eight, which passes.
 */
import { expect, it } from 'vitest';
import { phoneError } from './codeRequestRules';

it.each([
  ['', 'RegistrationPage.inputnum'],
  ['9123456', 'RegistrationPage.lengthnotmatch'],
  ['91234567', undefined],
])('finds what is wrong with %j', (phoneNo, error) => {
  expect(phoneError(phoneNo)).toBe(error);
});
