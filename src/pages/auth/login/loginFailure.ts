/*
 * Turns the code of a failed login into the text to show and the way to show it, without showing
 * anything itself. The caller tells the two forms apart by `kind`; only a dialog has a button.
 */
import type { TranslationKey } from '@/i18n/Translations';
import { LoginCode } from '@/managers/loginCodes';
import { NO_CONNECTION } from '@/net/failureText';

const WRONG_LOGIN = -1113;
const EMAIL_OF_ANOTHER = -1115;

/** How to tell of a failed login: by a text on the page, or by a dialog with one button. */
type LoginFailureNotice =
  | { kind: 'message'; text: TranslationKey }
  | { kind: 'dialog'; text: TranslationKey; button: TranslationKey };

export const loginFailureNotice = (code: number | undefined): LoginFailureNotice => {
  switch (code) {
    case WRONG_LOGIN:
      return { kind: 'message', text: 'Login.error' };
    case NO_CONNECTION:
      return { kind: 'message', text: 'PreLoadDataManager.errorCodeMapping.notconnectserver' };
    case LoginCode.systemTooOld:
      return {
        kind: 'dialog',
        text: 'PreLoadDataManager.errorCodeMapping.error_1133',
        button: 'General.confirm2',
      };
    case EMAIL_OF_ANOTHER:
      return { kind: 'dialog', text: 'LoginSystem.emailReged', button: 'LoginSystem.back' };
    // Also takes undefined, so a failure without a code still gets a general text.
    default:
      return { kind: 'message', text: 'PreLoadDataManager.errorCodeMapping.anyOtherError' };
  }
};
