import { type RefObject, useEffect, useEffectEvent, useState } from 'react';
import type { AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { examSubjectData } from '@/data/examSubjects';
import { CloudMessagingManager } from '@/managers/CloudMessagingManager';
import { handleDeeplinkDecrypt } from '@/managers/deepLinks';
import { LoginManager } from '@/managers/LoginManager';
import { WebSocketManager } from '@/net/WebSocketManager';
import { getOpeningLink } from '@/platform/openedLinks';
import { AppStatusManager } from '@/session/AppStatusManager';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';
import { StorageKeys } from '@/session/storageKeys';
import type { UserType } from '@/session/types';
import { fetchBackendInfo, gateFor, keepBackendInfo } from './backendInfo';
import { checkUUID } from './deviceId';
import { startDialogs } from './startDialogs';

/**
 * A returning user's line opens while the platform is still asked whether the app may, as both take long on a weak
 * line. The login waits for that answer.
 */
const openLineEarly = async (): Promise<void> => {
  const role = await AsyncStorageManager.get<UserType>(StorageKeys.userType);
  if (role && (await LoginManager.isLoginTokenExist(role))) WebSocketManager.openLine();
};

/**
 * Starts the app: asks the platform whether it may open, gives the phone an id if it has none, and reads the link that
 * opened the app. True when all that is done.
 */
export const useStart = (dialog: RefObject<AlertsModalHandle | null>): boolean => {
  const [hasPassed, setHasPassed] = useState(false);
  const [hasReadLink, setHasReadLink] = useState(false);

  const passGates = async (): Promise<void> => {
    const retry = () => {
      // The line may have died while the dialog was open.
      WebSocketManager.replaceLine();
      passGates();
    };
    try {
      // Don't call this through `PreLoadDataManager`, which would build every reference table before the first page.
      examSubjectData.preLoadDataFromServer(() => {});
      const info = await fetchBackendInfo();
      keepBackendInfo(info);
      const gate = gateFor(info, AppStatusManager.getAppsVersion());
      if (gate === 'maintenance') return dialog.current?.openModal(startDialogs.maintenance(retry));
      if (gate === 'update') return dialog.current?.openModal(startDialogs.update(retry));
      const answered = CloudMessagingManager.requestPushPermission();
      if (info.welcome_msg) dialog.current?.openModal(startDialogs.welcome(info.welcome_msg));
      await answered;
      setHasPassed(true);
    } catch {
      dialog.current?.openModal(startDialogs.noConnection(retry));
    }
  };

  const readOpeningLink = async (): Promise<void> => {
    const address = await getOpeningLink().catch(() => null);
    handleDeeplinkDecrypt(address, () => setHasReadLink(true));
  };

  const start = useEffectEvent(() => {
    checkUUID().then(openLineEarly);
    passGates();
    readOpeningLink();
  });
  useEffect(() => start(), []);

  return hasPassed && hasReadLink;
};
