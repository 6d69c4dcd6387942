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
 * Android can also leave the app; an iPhone has only the one way on. Nothing leads on from the splash but this
 * dialog, so the start is tried again however it closes, by the back button too.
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

/** Dialogs that the start can meet. */
export const startDialogs = {
  noConnection: (retry: () => void): AlertsModalOptions =>
    deadEnd(t('General.error'), t('General.cantconnectserver'), reconnect(retry)),
  maintenance: (retry: () => void): AlertsModalOptions =>
    deadEnd(t('General.maintaining'), t('General.maintain'), reconnect(retry)),
  /** Stays open, so that a user who comes back from the store finds the way there again. */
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
