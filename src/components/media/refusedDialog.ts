import { t } from '@/i18n/Translations';
import { openAppSettings } from '@/platform/appSettings';
import type { AlertsModalOptions } from '../dialogs/dialog';

/** Tells users what permission they have refused, with a button to the settings. */
export const refusedDialog = (content: string, settingsWord: string): AlertsModalOptions => ({
  title: t('General.error'),
  content,
  leftWord: t('General.confirm'),
  rightWord: settingsWord,
  rightOnPress: openAppSettings,
});

export const microphoneRefusedDialog = (): AlertsModalOptions =>
  refusedDialog(t('Modal.auth'), t('Modal.goToSetting'));

/** The dialog for the camera and the photos. */
export const picturesRefusedDialog = (): AlertsModalOptions =>
  refusedDialog(t('Tab4_Tutor.Discountcode.authority'), t('Tab4_Tutor.Discountcode.toSetting'));
