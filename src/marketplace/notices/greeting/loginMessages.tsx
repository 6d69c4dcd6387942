import { useNavigation } from '@react-navigation/native';
import type { RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { useOnReconnect } from '@/components/page/useOnReconnect';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { WebSocketManager } from '@/net/WebSocketManager';
import { AppStatusManager } from '@/session/AppStatusManager';

/** The dialog whose messages the user has not confirmed yet. */
let dialogInUse: AlertsModalHandle | null = null;

/**
 * Shows the messages of the last login, once, and calls `next` when the user has confirmed them, even if other pages
 * were opened in between. Without messages `next` is called at once.
 */
export const checkLoginSuccessMesasge = (dialog: AlertsModalHandle | null, next: () => void): void => {
  if (!dialog || dialog === dialogInUse) return;
  const messages = AppStatusManager.isUserLogin() ? AppStatusManager.getLoginSuccessMessage() : [];
  if (messages.length === 0) {
    next();
    return;
  }
  dialogInUse = dialog;
  dialog.openModal({
    title: t('Notices.loginMessage'),
    content: (
      <View style={styles.messages}>
        {[...new Set(messages)].map((message) => (
          <ButtonsRow key={message} color={Colors.gray}>
            {message}
          </ButtonsRow>
        ))}
      </View>
    ),
    cancelable: false,
    middleWord: t('General.confirm2'),
    cancel() {
      dialogInUse = null;
      next();
    },
  });
  AppStatusManager.setLoginSuccessMessage([]);
  WebSocketManager.resetUserLoginSuccessMessage();
};

/** Also shows the messages that a new line brings while the page is in front. */
export const useLaterMessages = (dialog: RefObject<AlertsModalHandle | null>): void => {
  const navigator = useNavigation();
  useOnReconnect(() => {
    if (navigator.isFocused()) checkLoginSuccessMesasge(dialog.current, () => {});
  });
};

const styles = StyleSheet.create({ messages: { gap: 10 } });
