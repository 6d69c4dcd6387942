import { useEffect, useRef } from 'react';
import { useStore } from 'react-redux';
import { AlertsModal, type AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { isAnyLayerOpen } from '@/components/layers/openLayers';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { LoginManager } from '@/managers/LoginManager';
import { currentRoute, startOver } from '@/managers/navigation';
import { isFirstInTab } from '@/managers/tabRoutes';
import { LOGIN_PAGE } from '@/managers/targets';
import { StoreActions, type StoreState } from '@/net/store';
import { WebSocketManager } from '@/net/WebSocketManager';
import { AppStatusManager } from '@/session/AppStatusManager';
import { type SystemMessage, systemMessageIn } from './systemMessage';

/**
 * Ends the session here and leads to where a new one begins. A lost connection ends no session of somebody who has
 * none: the page stays, with what is typed on it.
 */
const endSession = (kind: SystemMessage['kind']): void => {
  WebSocketManager.getReduxStore().dispatch(StoreActions.resetReduxState());
  const hasSession = AppStatusManager.getId() !== null;
  if (currentRoute() === 'StartPage' || (kind === 'lostConnection' && !hasSession)) return;
  WebSocketManager.disconnectWebSocket();
  LoginManager.resetLoginInfo();
  const role = AppStatusManager.getUserType() ?? 'STUDENT';
  startOver(kind === 'loggedInElsewhere' ? LOGIN_PAGE[role] : 'StartPage');
};

/** A form, a chat or a sheet is open: ending the session would take along what is typed there. */
const isAtWork = (): boolean => !isFirstInTab(currentRoute()) || isAnyLayerOpen();

/** Shows the system's messages, a login on another phone and a lost connection over whatever page is open. */
export const AlertsReduxWrapper = () => {
  const dialog = useRef<AlertsModalHandle>(null);
  const store = useStore<StoreState>();

  useEffect(() => {
    let current: SystemMessage['kind'] | undefined;
    /** A login that is still good outlives its line for a user at work, or if the line is back behind the dialog. */
    const goesOn = (kind: SystemMessage['kind'], wasAtWork: boolean): boolean =>
      kind === 'lostConnection' && AppStatusManager.isUserLogin() && (wasAtWork || current !== kind);
    const show = (message: SystemMessage): void => {
      if (message.kind === 'message') {
        const { title, text } = message;
        dialog.current?.openModal({ title, content: text, middleWord: t('General.confirm') });
        store.dispatch(StoreActions.resetSystemMessage());
        return;
      }
      if (message.kind === 'loggedInElsewhere') {
        AppStatusManager.setIsDuplicateLogin(true);
        LoginManager.clearSavedLoginInfo();
      }
      const wasAtWork = isAtWork();
      dialog.current?.openModal({
        title: t('General.error'),
        content: PreLoadDataManager.getErrorMessage(message.code),
        middleWord: t('General.confirm'),
        cancelable: false,
        cancel: () => {
          if (!goesOn(message.kind, wasAtWork)) endSession(message.kind);
        },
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
