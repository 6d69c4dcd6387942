import { WebSocketManager } from '@/net/WebSocketManager';
import { supportChat } from '@/platform/supportChat';
import { AppStatusManager } from '@/session/AppStatusManager';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';
import { StorageKeys } from '@/session/storageKeys';
import { openSupportConversations, openSupportIfAsked } from './supportConversations';

const OPENING_DELAY = 3000;

const read = async (key: string): Promise<string | null> =>
  (await AsyncStorageManager.get<string>(key)) || null;

/** Identifies the guest of this phone by its device id. */
export const identifyGuest = async (): Promise<void> =>
  supportChat.identify((await read(StorageKeys.deviceId)) ?? '', await read(StorageKeys.supportChatGuest));

/** Tells the support chat who has logged in. If one of its notifications started the app, the chat opens. */
export const identifyUser = async (restoreId: string | undefined): Promise<void> => {
  const userId = String(AppStatusManager.getId());
  const userType = AppStatusManager.getUserType() ?? '';
  const nickname = AppStatusManager.getNickName() ?? '';
  AppStatusManager.setFreshchatRoomID(restoreId ?? '');
  const previous = await AsyncStorageManager.get<string>(StorageKeys.previousSupportChat);
  // The chat forgets its user at a logout. A user without a restore id must be named again each time, since the last
  // one may have had none either.
  if (!restoreId || previous !== restoreId) {
    await AsyncStorageManager.save(StorageKeys.previousSupportChat, restoreId);
    supportChat.identify(userId, restoreId ?? '');
  }
  supportChat.setName(`[${userType === 'TUTOR' ? 'T' : 'S'}-${userId}]`, nickname);
  supportChat.setProperties({ UserType: userType, UserID: userId, Nickname: nickname });
  setTimeout(() => {
    if (restoreId && AppStatusManager.getFreshChatPopupStatus() === 1) openSupportConversations();
    AppStatusManager.setFreshChatPopupStatus(0);
  }, OPENING_DELAY);
};

/**
 * Saves the restore id that the chat service has made: on this phone for a guest, with the account on the server for a
 * user.
 */
const keepRestoreId = async (): Promise<void> => {
  const { externalId, restoreId } = await supportChat.getUser();
  if (!restoreId) return;
  if (externalId === (await read(StorageKeys.deviceId)))
    await AsyncStorageManager.save(StorageKeys.supportChatGuest, restoreId);
  else if (externalId === String(AppStatusManager.getId()) && !AppStatusManager.getFreshchatRoomID())
    WebSocketManager.updateFreshchatID({ FreshchatID: restoreId });
};

/** Tells the support chat who uses the phone, beginning with the user of the last session. */
export const followSupportChatIdentity = async (): Promise<void> => {
  supportChat.onRestoreIdGenerated(keepRestoreId);
  supportChat.onNotificationTap(() => {
    if (AppStatusManager.getFreshChatPopupStatus() === 2) openSupportIfAsked();
  });
  const userId = await read(StorageKeys.previousUserId);
  const restoreId = await read(StorageKeys.previousSupportChat);
  if (userId && restoreId) supportChat.identify(userId, restoreId);
  else await identifyGuest();
};
