import { expect, it } from 'vitest';
import { localNumber, phoneError } from './codeRequestRules';

it.each([
  ['', 'RegistrationPage.inputnum'],
  ['9123456', 'RegistrationPage.lengthnotmatch'],
  ['91234567', undefined],
])('finds what is wrong with %j', (phoneNo, error) => {
  expect(phoneError(phoneNo)).toBe(error);
});

it.each([
  ['9123 4567', '91234567'],
  ['+852 9123-4567', '91234567'],
  ['85212345', '85212345'],
  ['912345678', undefined],
])('reads %j as %s', (text, phoneNo) => {
  expect(localNumber(text)).toBe(phoneNo);
});
