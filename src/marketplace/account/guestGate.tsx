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
  /** The buttons log this name followed by "_Register" and "_Login". */
  event?: string;
  /** Tells the sign-up who asked for it. */
  source?: 'Notes' | 'Video';
}

const dialog = createRef<AlertsModalHandle>();

const pageInFront = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined);
let askedOn: ReturnType<typeof pageInFront>;

/** The one dialog of the app that asks a guest to log in. It closes when a link or a notification opens another page. */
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

/** `if (!requireLogin()) return;` lets a user pass, and asks a guest to sign up or log in. */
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
