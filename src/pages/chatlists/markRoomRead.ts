import { type RoomIds, withRoomRead } from '@/marketplace/case/chat/lastMessage';
import { StoreActions } from '@/net/store';
import { WebSocketManager } from '@/net/WebSocketManager';

/**
 * Takes a room's unread messages off its row and off the tab's badge. Returns false without a line: the room can't show
 * them, so they stay unread.
 */
export const markRoomRead = (room: RoomIds): boolean => {
  if (WebSocketManager.getState() !== 'STATE_CONNECTED') return false;
  const store = WebSocketManager.getReduxStore();
  const { unreadList } = store.getState().message;
  if (unreadList?.length) store.dispatch(StoreActions.setUnreadMessage(withRoomRead(room, unreadList)));
  return true;
};
