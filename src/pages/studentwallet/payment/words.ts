/*
 * Turns short names into translated texts, glued together in the given order with no space between
 * them.
 */
import type { AccountDepositRemain } from '@/i18n/sections/Tab3_Student';
import { t } from '@/i18n/Translations';

export type PaymentWord = keyof typeof AccountDepositRemain;

/** Joins texts of the payment page. */
export const words = (...names: PaymentWord[]): string =>
  names.map((name) => t(`Tab3_Student.AccountDepositRemain.${name}`)).join('');
