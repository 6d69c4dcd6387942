import { StyleSheet, View } from 'react-native';
import type { AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { WebSocketManager } from '@/net/WebSocketManager';
import { AppStatusManager } from '@/session/AppStatusManager';

/** Shows, once, what the server attached to the last login, and goes on when the user has read it. */
export const checkLoginSuccessMesasge = (dialog: AlertsModalHandle | null, next: () => void): void => {
  const messages = AppStatusManager.isUserLogin() ? AppStatusManager.getLoginSuccessMessage() : [];
  if (messages.length === 0) {
    next();
    return;
  }
  dialog?.openModal({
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
    cancel: next,
  });
  AppStatusManager.setLoginSuccessMessage([]);
  WebSocketManager.resetUserLoginSuccessMessage();
};

const styles = StyleSheet.create({ messages: { gap: 10 } });
