import { useSyncExternalStore } from 'react';
import { AppStatusManager } from '@/session/AppStatusManager';
import { roomKey, unsentMessages } from '@/session/unsentMessages';
import type { RoomIds } from './lastMessage';

/** True while a message of the user's in this chatroom has failed, or may have. */
export const useIsUnsent = ({ ID, TID }: Pick<RoomIds, 'ID' | 'TID'>): boolean => {
  const key = roomKey(AppStatusManager.getId(), ID, TID);
  return useSyncExternalStore(unsentMessages.subscribe, () => unsentMessages.mayHaveFailedIn(key));
};
