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
import { notifications } from '@/platform/notifications';
import { AppStatusManager } from '@/session/AppStatusManager';
import { deleteDraftsOf } from '@/session/drafts';
import { type SystemMessage, systemMessageIn } from './systemMessage';

/** Ends the session: the user has logged in on another phone, or the server refused the saved login. */
const endSession = (kind: SystemMessage['kind']): void => {
  WebSocketManager.getReduxStore().dispatch(StoreActions.resetReduxState());
  if (currentRoute() === 'StartPage') return;
  // Some may have come since the dialog opened.
  notifications.dismissAll();
  WebSocketManager.disconnectWebSocket();
  if (kind === 'loginRefused' && AppStatusManager.isDeletionOpen()) deleteDraftsOf(AppStatusManager.getId());
  LoginManager.resetLoginInfo();
  const loginPage = LOGIN_PAGE[AppStatusManager.getUserType() ?? 'STUDENT'];
  startOver(AppStatusManager.isDeletionOpen() ? 'StartPage' : loginPage);
};

/** True when the server did not accept the saved login on a new line. */
const isLoginRefused = (): boolean => AppStatusManager.getId() !== null && !AppStatusManager.isUserLogin();

/** Shows messages of the platform, and the end of a session, over whatever page is open. */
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
      if (message.kind === 'loggedInElsewhere') AppStatusManager.setIsDuplicateLogin(true);
      LoginManager.clearSavedLoginInfo();
      const isRefused = message.kind === 'loginRefused';
      dialog.current?.openModal({
        title: t(isRefused ? 'General.reminder' : 'General.error'),
        content: isRefused
          ? t(AppStatusManager.isDeletionOpen() ? 'DeleteAccount.deleted' : 'LoginSystem.savedLoginRefused')
          : PreLoadDataManager.getErrorMessage(message.code),
        middleWord: t('General.confirm'),
        cancelable: false,
        cancel: () => endSession(message.kind),
      });
    };
    return store.subscribe(() => {
      // A user who deletes the account reads about the end of the session on that page.
      const isToldElsewhere = AppStatusManager.isUserDuplicateLogin() || AppStatusManager.isDeletingAccount();
      const message = systemMessageIn(store.getState(), isToldElsewhere, isLoginRefused());
      const isNew = message && (message.kind === 'message' || message.kind !== current);
      current = message?.kind;
      if (isNew) show(message);
    });
  }, [store]);

  return <AlertsModal ref={dialog} />;
};
