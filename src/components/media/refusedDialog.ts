import { t } from '@/i18n/Translations';
import { openAppSettings } from '@/platform/appSettings';
import type { AlertsModalOptions } from '../dialogs/dialog';

/** Says what the user has refused, with the way to the settings that allow it. */
export const refusedDialog = (content: string, settingsWord: string): AlertsModalOptions => ({
  title: t('General.error'),
  content,
  leftWord: t('General.confirm'),
  rightWord: settingsWord,
  rightOnPress: openAppSettings,
});

/** For the camera and the photos. */
export const picturesRefusedDialog = (): AlertsModalOptions =>
  refusedDialog(t('Tab4_Tutor.Discountcode.authority'), t('Tab4_Tutor.Discountcode.toSetting'));
