/*
 * Checks a new password before it is sent, and turns the outcome of the request into the key of a
 * message.
 */
import type { TranslationKey } from '@/i18n/Translations';
import type { Outcome } from '@/net/ask';
import { failureCode } from '@/net/failureText';
import { isReplyLost } from '@/net/results';

/** What a new password must contain, each with its hint. */
export const PASSWORD_HINTS = [
  [/[0-9]/, 'Tab4_Tutor.ChangePassword.mustContainNum'],
  [/[A-Z]/, 'Tab4_Tutor.ChangePassword.mustContainCap'],
  [/[a-z]/, 'Tab4_Tutor.ChangePassword.mustContainSmall'],
] as const;

const REFUSALS: Record<number, TranslationKey> = {
  [-1113]: 'Tab4_Tutor.ChangePassword.wrongPw',
  [-9998]: 'Tab4_Tutor.ChangePassword.samePw',
};

/**
 * The dot matches no line break, so a password containing one fails whatever its length.
 */
const validatePassword = (password: string): boolean =>
  /^.{8,20}$/.test(password) && PASSWORD_HINTS.every(([pattern]) => pattern.test(password));

/** The fault of a new password, or undefined if it can be sent. */
export const newPasswordError = (password: string, confirmation: string): TranslationKey | undefined => {
  // Must precede the rules, which an empty password fails too; it would get the general
  // instructions instead.
  if (password === '') return 'Tab4_Tutor.ChangePassword.plsInputnewPw';
  if (!validatePassword(password)) return 'Tab4_Tutor.ChangePassword.instruc';
  return confirmation === password ? undefined : 'Tab4_Tutor.ChangePassword.diff';
};

export const changePasswordResult = (outcome: Outcome<unknown>): TranslationKey => {
  if (outcome.kind === 'done') return 'Tab4_Tutor.ChangePassword.changePwSucc';
  // Comes before the refusals: without a reply it is open whether the password was changed, so
  // "try again" would mislead. Codes that `REFUSALS` lacks get that general text.
  if (isReplyLost(outcome)) return 'Tab4_Tutor.ChangePassword.unknownOutcome';
  return REFUSALS[failureCode(outcome)] ?? 'Tab4_Tutor.ChangePassword.tryAgain';
};
