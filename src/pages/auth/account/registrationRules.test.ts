/*
 * Checks the e-mail pattern and the rules of the registration form. The cases start from complete
 * details and spoil one field, or start from empty details, then look at the messages by field or
 * at the overall verdict of `isComplete`.
 */
import { describe, expect, it } from 'vitest';
import { validateEmail } from '@/tools/emailPattern';
import {
  emptyDetails,
  isComplete,
  type RegistrationDetails,
  registrationMessages,
} from './registrationRules';

/**
 * Complete for a student, whose form checks only the three account fields; the tutor fields stay
 * empty here without harm.
 */
const student: RegistrationDetails = {
  ...emptyDetails,
  email: 'ann@school.edu.hk',
  password: 'abcd1234',
  confirmPassword: 'abcd1234',
};
const tutor: RegistrationDetails = { ...student, sex: 'F', name: 'Miss Lee', whatsappPhoneno: '85291234567' };

describe('validateEmail', () => {
  it.each(['ann.lee+1@mail.example', 'ANN@Example.HK', '"ann lee"@example.com', 'ann@[10.0.0.1]'])(
    'accepts %s',
    (address) => expect(validateEmail(address)).toBe(true),
  );
  it.each([
    'ann',
    'ann@example',
    'ann..lee@example.com',
    '.ann@example.com',
    'ann@example.c',
    'a b@example.com',
  ])('refuses %s', (address) => expect(validateEmail(address)).toBe(false));
});

describe('the registration details', () => {
  // Lengths count both ends: 'a1' and 18 more letters make 20 characters and pass, 19 more make 21
  // and fail. The length is tested first, so 'A' gets err1 although it also lacks a digit.
  it.each([
    ['too short', 'A', 'RegistrationDetailPage.err1'],
    ['too long', `a1${'b'.repeat(19)}`, 'RegistrationDetailPage.err1'],
    ['as long as may be', `a1${'b'.repeat(18)}`, undefined],
    ['without a digit', 'abcdefgh', 'RegistrationDetailPage.err2'],
    ['without a letter', '12345678', 'RegistrationDetailPage.err2'],
    ['with capital letters only', 'ABCD1234', undefined],
  ])('a password %s', (_, password, message) => {
    // The confirmation follows the password, as a mismatch would get its own message and make
    // `isComplete` false even for a good password.
    const details = { ...student, password, confirmPassword: password };
    expect(registrationMessages(details, false, false).password).toBe(message);
    expect(isComplete(details, false)).toBe(!message);
  });

  it('names empty fields only when asked, and a tutor’s only to a tutor', () => {
    expect(registrationMessages(emptyDetails, true, false)).toEqual({});
    expect(Object.keys(registrationMessages(emptyDetails, false, true))).toEqual([
      'email',
      'password',
      'confirmPassword',
    ]);
    // The three tutor fields come on top of the three account fields.
    expect(Object.keys(registrationMessages(emptyDetails, true, true))).toHaveLength(6);
  });

  it.each<[string, Partial<RegistrationDetails>]>([
    ['no gender', { sex: '' }],
    ['a phone number for a nickname', { name: 'Miss Lee 9876 5432' }],
    ['a nickname of blanks', { name: '  ' }],
    ['no WhatsApp number', { whatsappPhoneno: '' }],
    ['another confirmation', { confirmPassword: 'abcd1235' }],
  ])('are not complete with %s', (_, change) => {
    // The unchanged tutor must pass first, so that a refusal below can only come from the one
    // changed field.
    expect(isComplete(tutor, true)).toBe(true);
    expect(isComplete({ ...tutor, ...change }, true)).toBe(false);
  });
});
