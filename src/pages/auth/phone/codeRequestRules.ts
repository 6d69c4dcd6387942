import type { TranslationKey } from '@/i18n/Translations';

const PHONE_LENGTH = 8;

/** The local digits of a pasted or filled-in phone number, such as "+852 9123 4567"; undefined if it is too long. */
export const localNumber = (text: string): string | undefined => {
  const digits = text.replace(/[^0-9]/g, '').replace(/^852(?=[0-9]{8}$)/, '');
  return digits.length <= PHONE_LENGTH ? digits : undefined;
};

/** What is wrong with a phone number before the server has seen it. */
export const phoneError = (phoneNo: string): TranslationKey | undefined => {
  if (phoneNo === '') return 'RegistrationPage.inputnum';
  return phoneNo.length === PHONE_LENGTH ? undefined : 'RegistrationPage.lengthnotmatch';
};

const REFUSALS: Record<number, TranslationKey> = {
  [-1009]: 'RegistrationPage.maxlimiterr',
  [-1010]: 'PreLoadDataManager.errorCodeMapping.phoneBlocked',
  [-1011]: 'RegistrationPage.onehandset',
};

/** Why the server sent no code. */
export const refusalText = (code: number): TranslationKey => REFUSALS[code] ?? 'RegistrationPage.syserr';
