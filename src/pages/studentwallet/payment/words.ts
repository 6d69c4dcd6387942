import type { AccountDepositRemain } from '@/i18n/sections/Tab3_Student';
import { t } from '@/i18n/Translations';

export type PaymentWord = keyof typeof AccountDepositRemain;

/** Texts of the payment page, one after another. */
export const words = (...names: PaymentWord[]): string =>
  names.map((name) => t(`Tab3_Student.AccountDepositRemain.${name}`)).join('');
