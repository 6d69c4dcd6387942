import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { PhoneNumber } from './PhoneNumber';

/** Asks whether the code went to the right number. `event` begins the names of the events of both buttons. */
export const confirmPhoneDialog = (
  phoneNo: string,
  event: string,
  verify: () => void,
): AlertsModalOptions => ({
  title: t('LoginSystem.comfirmPhone'),
  content: <PhoneNumber phoneNo={phoneNo} tx="LoginSystem.phoneUsage" />,
  leftWord: t('LoginSystem.back'),
  leftOnPress: () => AnalyticsManager.logEvent(`${event}_back`),
  rightWord: t('LoginSystem.verify'),
  rightOnPress: () => {
    AnalyticsManager.logEvent(event);
    verify();
  },
});
