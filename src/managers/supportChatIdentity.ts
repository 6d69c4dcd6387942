import { WebSocketManager } from '@/net/WebSocketManager';
import { supportChat } from '@/platform/supportChat';
import { AppStatusManager } from '@/session/AppStatusManager';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';
import { StorageKeys } from '@/session/storageKeys';
import { openSupportIfAsked } from './supportConversations';

const read = async (key: string): Promise<string | null> =>
  (await AsyncStorageManager.get<string>(key)) || null;

/** Identifies the guest of this phone by its device id. */
export const identifyGuest = async (): Promise<void> =>
  supportChat.identify((await read(StorageKeys.deviceId)) ?? '', await read(StorageKeys.supportChatGuest));

/** The service made a restore id: it is kept for the guest here, or with the user's account on the server. */
const keepRestoreId = async (): Promise<void> => {
  const { externalId, restoreId } = await supportChat.getUser();
  if (!restoreId) return;
  if (externalId === (await read(StorageKeys.deviceId)))
    await AsyncStorageManager.save(StorageKeys.supportChatGuest, restoreId);
  else if (externalId === String(AppStatusManager.getId()) && !AppStatusManager.getFreshchatRoomID())
    WebSocketManager.updateFreshchatID({ FreshchatID: restoreId });
};

/** Tells the support chat who uses the phone, from the last session on. */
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
