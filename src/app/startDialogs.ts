import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import { AppConstants } from '@/data/AppConstants';
import { t } from '@/i18n/Translations';
import { deviceOS } from '@/platform/device';
import { exitApp } from '@/platform/hardwareBack';
import { redirectTo } from '@/platform/links';

interface WayOn {
  word: string;
  onPress?: () => void;
  retry: () => void;
}

/**
 * A dialog without which the start can't go on. However it closes, even by the back button, the start is tried again.
 * On Android a second button quits the app.
 */
const deadEnd = (title: string, content: string, { word, onPress, retry }: WayOn): AlertsModalOptions => ({
  title,
  content,
  cancelable: false,
  cancel: retry,
  ...(deviceOS() === 'android'
    ? {
        isLeftMain: true,
        leftWord: word,
        leftOnPress: onPress,
        rightWord: t('General.quit'),
        rightOnPress: exitApp,
      }
    : { middleWord: word, middleOnPress: onPress }),
});

const reconnect = (retry: () => void): WayOn => ({ word: t('General.reconnect'), retry });

/** The dialogs that can appear during the start. */
export const startDialogs = {
  noConnection: (retry: () => void): AlertsModalOptions =>
    deadEnd(t('General.error'), t('General.cantconnectserver'), reconnect(retry)),
  maintenance: (retry: () => void): AlertsModalOptions =>
    deadEnd(t('General.maintaining'), t('General.maintain'), reconnect(retry)),
  /**
   * Stays open after a tap on its button, so that a user who comes back from the store without updating finds it
   * again.
   */
  update: (retry: () => void): AlertsModalOptions => {
    const isIPhone = deviceOS() === 'ios';
    const store = isIPhone ? 'App Store' : 'Google Play';
    const address = isIPhone ? AppConstants.IOS_APP_STORE_URL : AppConstants.ANDROID_APP_STORE_URL;
    const goToStore = { word: t('General.update'), onPress: () => void redirectTo(address), retry };
    const content = `${t('General.gotostore')}${store}${t('General.updateVer')}`;
    return { ...deadEnd(t('General.wrongVer'), content, goToStore), disabledCloseModal: true };
  },
  welcome: (message: string): AlertsModalOptions => ({
    title: t('General.sysMsg'),
    content: message,
    middleWord: t('General.confirm'),
  }),
};
