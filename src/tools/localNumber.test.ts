/*
 * Pins when a leading 852 is dropped and when it belongs to the number.
 */
import { expect, it } from 'vitest';
import { localNumber } from './localNumber';

it.each([
  ['9123 4567', '91234567'],
  ['+852 9123-4567', '91234567'],
  ['85212345', '85212345'],
  ['912345678', undefined],
])('reads %j as %s', (text, phoneNo) => {
  expect(localNumber(text)).toBe(phoneNo);
});
