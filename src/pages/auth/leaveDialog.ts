import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import { t } from '@/i18n/Translations';
import { exitApp } from '@/platform/hardwareBack';

/** Asks whether the user means to quit the app. */
export const leaveDialog = (): AlertsModalOptions => ({
  title: t('StartPage.leave'),
  leftWord: t('General.cancel'),
  rightWord: t('General.confirm'),
  rightOnPress: exitApp,
});
