import { createRef, useEffect } from 'react';
import { AlertsModal, type AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { type TranslationKey, t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate, navigationRef } from '@/managers/navigation';
import { LOGIN_PAGE } from '@/managers/targets';
import { AppStatusManager } from '@/session/AppStatusManager';

export interface GuestGateOptions {
  title?: TranslationKey;
  content?: TranslationKey;
  registerWord?: TranslationKey;
  loginWord?: TranslationKey;
  /** The buttons log analytics events with this name and "_Register" or "_Login". */
  event?: string;
  /** Which page asked the guest to sign up. */
  source?: 'Notes' | 'Video';
}

const dialog = createRef<AlertsModalHandle>();

const pageInFront = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined);
let askedOn: ReturnType<typeof pageInFront>;

/** The dialog that asks a guest to log in, one for the whole app. It closes when another page opens. */
export const GuestGateDialog = () => {
  useEffect(
    () =>
      navigationRef.addListener('state', () => {
        if (pageInFront() !== askedOn) dialog.current?.closeModal();
      }),
    [],
  );
  return <AlertsModal ref={dialog} />;
};

/** Use it as `if (!requireLogin()) return;`. True for a logged-in user; a guest is asked to sign up or log in. */
export const requireLogin = ({
  title = 'General.usernotlogin',
  content = 'General.pleaselogin',
  registerWord = 'General.register',
  loginWord = 'General.loginnow',
  event,
  source,
}: GuestGateOptions = {}): boolean => {
  if (AppStatusManager.isUserLogin()) return true;
  const leave = (button: 'Register' | 'Login') => {
    if (event) AnalyticsManager.logEvent(`${event}_${button}`);
    if (button === 'Register') navigate('RegisterPage', source && { source });
    else navigate(LOGIN_PAGE[AppStatusManager.getUserType() ?? 'STUDENT']);
  };
  askedOn = pageInFront();
  dialog.current?.openModal({
    title: t(title),
    content: t(content),
    leftWord: t(registerWord),
    leftOnPress: () => leave('Register'),
    rightWord: t(loginWord),
    rightOnPress: () => leave('Login'),
  });
  return false;
};
