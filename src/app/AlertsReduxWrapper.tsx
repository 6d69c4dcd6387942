import { useEffect, useRef } from 'react';
import { useStore } from 'react-redux';
import { AlertsModal, type AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { LoginManager } from '@/managers/LoginManager';
import { currentRoute, startOver } from '@/managers/navigation';
import { LOGIN_PAGE } from '@/managers/targets';
import { StoreActions, type StoreState } from '@/net/store';
import { WebSocketManager } from '@/net/WebSocketManager';
import { AppStatusManager } from '@/session/AppStatusManager';
import { type SystemMessage, systemMessageIn } from './systemMessage';

/**
 * Leaves the page as it is, with what is typed on it, where the session goes on or there is none. A lost line ends it
 * only where the server has refused the saved login on the next one.
 */
const endSession = (kind: SystemMessage['kind']): void => {
  if (kind === 'lostConnection' && AppStatusManager.isUserLogin()) return;
  WebSocketManager.getReduxStore().dispatch(StoreActions.resetReduxState());
  const hasSession = AppStatusManager.getId() !== null;
  if (currentRoute() === 'StartPage' || (kind === 'lostConnection' && !hasSession)) return;
  WebSocketManager.disconnectWebSocket();
  LoginManager.resetLoginInfo();
  const role = AppStatusManager.getUserType() ?? 'STUDENT';
  startOver(kind === 'loggedInElsewhere' ? LOGIN_PAGE[role] : 'StartPage');
};

/** Shows the system's messages, a login on another phone and a lost connection over whatever page is open. */
export const AlertsReduxWrapper = () => {
  const dialog = useRef<AlertsModalHandle>(null);
  const store = useStore<StoreState>();

  useEffect(() => {
    let current: SystemMessage['kind'] | undefined;
    const show = (message: SystemMessage): void => {
      if (message.kind === 'message') {
        const { title, text } = message;
        dialog.current?.openModal({ title, content: text, middleWord: t('General.confirm') });
        store.dispatch(StoreActions.resetSystemMessage());
        return;
      }
      // The role choice tells by itself that a login has found no line.
      if (message.kind === 'lostConnection' && currentRoute() === 'StartPage') return;
      if (message.kind === 'loggedInElsewhere') {
        AppStatusManager.setIsDuplicateLogin(true);
        LoginManager.clearSavedLoginInfo();
      }
      const isDeleted = AppStatusManager.isDeletionOpen() && !AppStatusManager.isUserLogin();
      if (isDeleted) LoginManager.clearSavedLoginInfo();
      dialog.current?.openModal({
        title: t(isDeleted ? 'Modal.tip' : 'General.error'),
        content: isDeleted ? t('Account.deleted') : PreLoadDataManager.getErrorMessage(message.code),
        middleWord: t('General.confirm'),
        cancelable: false,
        cancel: () => endSession(message.kind),
      });
    };
    return store.subscribe(() => {
      // A deletion tells by itself what the end of its session means.
      const isToldElsewhere = AppStatusManager.isUserDuplicateLogin() || AppStatusManager.isDeletingAccount();
      const message = systemMessageIn(store.getState(), isToldElsewhere);
      const isNew = message && (message.kind === 'message' || message.kind !== current);
      current = message?.kind;
      if (isNew) show(message);
    });
  }, [store]);

  return <AlertsModal ref={dialog} />;
};
