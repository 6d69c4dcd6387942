import type { TranslationKey } from '@/i18n/Translations';
import { PHONE_LENGTH } from '@/tools/localNumber';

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
