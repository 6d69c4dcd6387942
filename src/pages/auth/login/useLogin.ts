/*
 * Runs a login for a page and turns its result into a new page, a dialog or an inline message.
 * `logIn` registers `checkLoginResult` with `LoginManager` and then starts the login it was given;
 * the result comes back through that listener, not through the promise. The ref `isAwaited` links
 * the two: it is true from the start of a login until its result arrives or the page loses focus,
 * and a result that finds it false is dropped.
 */
import { useFocusEffect } from '@react-navigation/native';
import { type RefObject, useCallback, useRef, useState } from 'react';
import type { AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { useBusy } from '@/components/page/useBusy';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { LoginManager, type LoginResult } from '@/managers/LoginManager';
import { LoginCode } from '@/managers/loginCodes';
import { push } from '@/managers/navigation';
import { HOME_TAB, openHome } from '@/managers/targets';
import { isTutor, roleName } from '@/session/role';
import { leaveSession } from '../guest';
import { cannotLogInDialog } from './cannotLogInDialog';
import { loginFailureNotice } from './loginFailure';

/** Pushes a student's tabs as a new page: tabs that are already open may be a guest's. */
const openMainTabs = (hasUnreadChats: boolean): void => {
  if (isTutor()) openHome('TUTOR');
  else push('AfterLoginStudentMain', { screen: hasUnreadChats ? 'ChatRoomHistory' : HOME_TAB.STUDENT });
};

interface LoginOptions {
  dialog: RefObject<AlertsModalHandle | null>;
  /** Says nothing about a sign-in with an outside service that was cancelled or failed. */
  ignoresCancelled?: boolean;
  onSuccess?: () => void;
}

/** Logs in, one login at a time, and opens the page that the account has reached. Leaving the page ends the login. */
export const useLogin = ({ dialog, ignoresCancelled = false, onSuccess }: LoginOptions) => {
  const [isBusy, whileBusy] = useBusy();
  const [errorMessage, setErrorMessage] = useState<string>();
  const isAwaited = useRef(false);

  const abandon = useCallback(() => {
    if (!isAwaited.current) return;
    isAwaited.current = false;
    leaveSession();
    LoginManager.abandonLogin();
  }, []);
  // The effect does nothing on focus and returns `abandon` as its cleanup, which runs when the
  // page loses focus or unmounts.
  useFocusEffect(useCallback(() => abandon, [abandon]));

  const checkLoginResult = (...[success, status, block, code, onNeedRegister]: LoginResult): void => {
    if (!isAwaited.current) return;
    // Cleared before any page is pushed: the push takes the focus away and so runs `abandon`,
    // which would otherwise end the session that has just begun.
    isAwaited.current = false;
    if (success) {
      AnalyticsManager.logEvent(`C_${roleName()}_Login_Success`);
      onSuccess?.();
      LoginManager.login(status ?? 0, block ?? 0, {
        onSuccess: () => openMainTabs(code === LoginCode.hasUnreadChats),
      });
      return;
    }
    onNeedRegister?.();
    // A result with `onNeedRegister` has been dealt with by that call, so no failure is shown on
    // top.
    if (onNeedRegister || (code === LoginCode.signInFailed && ignoresCancelled)) return;
    const notice = loginFailureNotice(code);
    if (notice.kind === 'dialog') dialog.current?.openModal(cannotLogInDialog(notice.text, notice.button));
    else setErrorMessage(t(notice.text));
  };

  return {
    isBusy,
    errorMessage,
    clearError: () => setErrorMessage(undefined),
    logIn: (login: () => Promise<void>) =>
      whileBusy(() => {
        setErrorMessage(undefined);
        isAwaited.current = true;
        // The listener is in place before the login starts, so that even a quick result finds it.
        LoginManager.registerLoginListener(checkLoginResult);
        return login();
      }),
  };
};
