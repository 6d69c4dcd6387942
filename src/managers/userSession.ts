import type { LoginReply } from '@/net/records';
import { StoreActions } from '@/net/store';
import { WebSocketManager } from '@/net/WebSocketManager';
import { supportChat } from '@/platform/supportChat';
import { AppStatusManager } from '@/session/AppStatusManager';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';
import { CaseDataManager } from '@/session/CaseDataManager';
import { penalty } from '@/session/penalty';
import { isTutor } from '@/session/role';
import { SearchCaseManager } from '@/session/SearchCaseManager';
import { StorageKeys } from '@/session/storageKeys';
import { listIn } from '@/tools/lists';
import { signUp } from './registrationProgress';
import { identifyUser } from './supportChatIdentity';

/** Forgets what belongs to the last user, so that the next one doesn't see it. */
export const forgetUser = (): void => {
  CaseDataManager.reset();
  SearchCaseManager.resetFilter();
  SearchCaseManager.resetSorter();
  WebSocketManager.getReduxStore().dispatch(StoreActions.setUnreadMessage([]));
  AppStatusManager.forgetOwnState();
  penalty.set(null);
};

export const forgetStoredUser = (): void => {
  AsyncStorageManager.save(StorageKeys.userType, '');
  AsyncStorageManager.save(StorageKeys.previousUserId, '');
  AsyncStorageManager.save(StorageKeys.previousSupportChat, '');
  AsyncStorageManager.delete(StorageKeys.userLocation);
  supportChat.resetUser();
};

/**
 * Begins a session with the reply to a login. If the same user was only logged in again on a new line, filters and the
 * case being written stay.
 */
export const enterSession = (reply: LoginReply, loginId: string): void => {
  const isSilent = AppStatusManager.isUserLogin() && AppStatusManager.getId() === reply.ID;
  if (!isSilent) {
    forgetUser();
    // Counts as unfinished until the account's status has been read, its last step is done or the main tabs open.
    signUp.setUnfinished(true);
  }
  AsyncStorageManager.save(StorageKeys.userType, AppStatusManager.getUserType());
  AsyncStorageManager.save(StorageKeys.previousUserId, String(reply.ID));
  AppStatusManager.setIsLogin(true);
  AppStatusManager.setIsDuplicateLogin(false);
  AppStatusManager.setIsDeletionOpen(false);
  AppStatusManager.setIsFGLogin(Boolean(reply.isFGLogin));
  AppStatusManager.setIsUploadIcon(reply.Icon !== '');
  AppStatusManager.setNickName(reply.Nickname);
  AppStatusManager.setId(reply.ID);
  AppStatusManager.setLoginId(loginId);
  penalty.set(reply.ID, isTutor() ? reply.Block : undefined);
  if (!isSilent) penalty.tell();
  AppStatusManager.setLoginSuccessMessage(
    listIn(reply.LoginMessage).filter((message) => typeof message === 'string'),
  );
  AppStatusManager.setLoginSuccessPopup(listIn(reply.LoginPopup));
  AppStatusManager.setIsManualAccount(reply.flag?.ManualAccount === true);
  AppStatusManager.setBanned(reply.BanInfo?.Banned ?? false);
  AppStatusManager.setReleaseTime(reply.BanInfo?.releaseTime ?? -1);
  AppStatusManager.setBannedCount(reply.BanInfo?.BannedCount ?? 0);
  identifyUser(reply.FreshchatID);
};
