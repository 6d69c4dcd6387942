/*
 * Loads a tutor's chatrooms and unread messages side by side and joins them into one list, on
 * focus and while a user is logged in. The unread list also lives in the store, where other code
 * may change it, so two refs remember what this hook last fetched and last saw there. A push, a
 * reconnect or a differing store list starts a reload, while markRead edits the store, the refs
 * and the loaded list in place.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { useStore } from 'react-redux';
import { useLoad } from '@/components/loading/useLoad';
import { useAsk } from '@/components/page/useAsk';
import { useOnReconnect } from '@/components/page/useOnReconnect';
import { usePush } from '@/components/page/usePush';
import { useUnreadList } from '@/managers/unreadChats';
import { withRoomRead } from '@/marketplace/case/chat/lastMessage';
import type { UnreadMsgEntry } from '@/net/records';
import { requests } from '@/net/requests';
import { mapResult, rowsOf } from '@/net/results';
import { StoreActions, type StoreState } from '@/net/store';
import { AppStatusManager } from '@/session/AppStatusManager';
import { markRoomRead } from '../markRoomRead';
import { arrangeRooms, ROOM_FIELDS, type Room } from './roomOrder';

/** The tutor's rooms with their unread messages, which the tab's badge counts too. */
export const useTutorRooms = () => {
  const ask = useAsk();
  const store = useStore<StoreState>();
  const unreadList = useUnreadList();
  /** The unread list that this hook last put into the store. Other content there is news. */
  const known = useRef(unreadList);
  // Stands in for an unread answer that fails or comes back empty, so the rooms still load with
  // the last entries known.
  const lastUnread = useRef<UnreadMsgEntry[]>([]);

  const loadUnread = async (): Promise<UnreadMsgEntry[]> => {
    const answer = await ask(requests.unreadMsg());
    if (answer.kind === 'done' && answer.value.length > 0) {
      lastUnread.current = answer.value;
      // Set before the dispatch, so the effect below finds equal lists and doesn't answer the
      // hook's own write with another reload.
      known.current = answer.value;
      store.dispatch(StoreActions.setUnreadMessage(answer.value));
    }
    return lastUnread.current;
  };
  const load = useLoad(
    async () => {
      const [rooms, unread] = await Promise.all([
        ask(requests.getChatroomListTutor({ isValidCaseOnly: true, FieldID: [...ROOM_FIELDS] })),
        loadUnread(),
      ]);
      return mapResult(rowsOf(rooms), (all) => ({ ...arrangeRooms(all, unread), unread }));
    },
    { on: 'focus', enabled: AppStatusManager.isUserLogin() },
  );

  const reload = useEffectEvent(load.reload);
  useEffect(() => {
    // Compared by content, as the store may hold a new array with the same entries.
    if (unreadList && JSON.stringify(unreadList) !== JSON.stringify(known.current)) reload();
  }, [unreadList]);
  usePush('systemMessage', load.reload);
  useOnReconnect(load.reload);

  const markRead = (room: Room) => {
    if (!markRoomRead(room)) return;
    lastUnread.current = withRoomRead(room, lastUnread.current);
    // Taken from the store after markRoomRead has written to it. Otherwise the shorter list would
    // look like news and cause a reload.
    known.current = store.getState().message.unreadList;
    load.update((list) => ({ ...list, unread: withRoomRead(room, list.unread) }));
  };
  return { load, markRead };
};
