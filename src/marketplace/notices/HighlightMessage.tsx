import { useState } from 'react';
import { ReminderView } from '@/components/text/ReminderView';
import { AppStatusManager } from '@/session/AppStatusManager';
import { COUPON_ONLY, followRedirect } from './redirects';

export interface HighlightMessageProps {
  id: 'home' | 'caseDetail' | 'createCase';
  showLoginRegisterPopup?: () => void;
  onMessageDismiss?: () => void;
}

/**
 * The operators' notice for a place in the app, if there is one. A notice that the user closes stays hidden until the
 * next start.
 */
export const HighlightMessage = ({ id, showLoginRegisterPopup, onMessageDismiss }: HighlightMessageProps) => {
  const [config, setConfig] = useState(() => AppStatusManager.getHighlightMessage(id));
  if (!config?.message) return null;

  const follow = () =>
    followRedirect(
      { redirect: config.redirect, code: config.value, imageUrl: config.redirectImage },
      { places: COUPON_ONLY, showLoginRegister: showLoginRegisterPopup },
    );
  const dismiss = () => {
    if (AppStatusManager.isUserLogin()) AppStatusManager.removeHighlightMessage(id);
    setConfig(undefined);
    onMessageDismiss?.();
  };

  return (
    <ReminderView
      message={config.message}
      onPressText={config.redirect ? follow : undefined}
      onPress={dismiss}
    />
  );
};
