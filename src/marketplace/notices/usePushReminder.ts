import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import type { ReminderViewProps } from '@/components/text/ReminderView';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { pushToken } from '@/managers/pushToken';
import { openAppSettings } from '@/platform/appSettings';

/** The tutor's strip about notifications, while they are not permitted. It goes once they were allowed in the settings. */
export const usePushReminder = (): ReminderViewProps | undefined => {
  const [isPermitted, setIsPermitted] = useState(true);
  useEffect(() => {
    const check = () => pushToken.isEnablePush().then(setIsPermitted);
    check();
    const changes = AppState.addEventListener('change', (state) => state === 'active' && check());
    return () => changes.remove();
  }, []);
  if (isPermitted) return undefined;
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
