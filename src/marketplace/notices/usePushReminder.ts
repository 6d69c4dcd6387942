import type { ReminderViewProps } from '@/components/text/ReminderView';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { openAppSettings } from '@/platform/appSettings';
import { useIsPushPermitted } from './useIsPushPermitted';

/** The reminder for tutors to turn notifications on. Undefined as soon as they are allowed. */
export const usePushReminder = (): ReminderViewProps | undefined => {
  if (useIsPushPermitted()) return undefined;
  return {
    message: t('Tab1_Tutor.CaseListPage.tip'),
    buttonText: t('Tab1_Tutor.CaseListPage.open2'),
    minHeight: 60,
    onPress: () => {
      AnalyticsManager.logEvent('C_Tutor_CaseList_Push_Setting_Open');
      openAppSettings();
    },
  };
};
