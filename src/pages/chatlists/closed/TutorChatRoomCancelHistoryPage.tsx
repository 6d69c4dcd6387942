/*
 * Lists the tutor's ended chatrooms and opens the one that is pressed. The rooms are loaded on
 * focus and again on chat messages, system messages and reconnecting. `closedRooms` then picks the
 * rows from the loaded rooms and the unread list, and nicknames and news are looked up for each
 * row.
 */
import { useState } from 'react';
import { FlatList } from 'react-native';
import { Loaded } from '@/components/loading/Loaded';
import { EmptyView } from '@/components/loading/LoadViews';
import { useLoad } from '@/components/loading/useLoad';
import { Page } from '@/components/page/Page';
import { useAsk } from '@/components/page/useAsk';
import { useOnReconnect } from '@/components/page/useOnReconnect';
import { usePage } from '@/components/page/usePage';
import { usePush } from '@/components/page/usePush';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { useUnreadList } from '@/managers/unreadChats';
import { useNicknames } from '@/marketplace/account/useNicknames';
import { newsOf } from '@/marketplace/case/chat/lastMessage';
import { requests } from '@/net/requests';
import { rowsOf } from '@/net/results';
import { now } from '@/platform/clock';
import { AppStatusManager } from '@/session/AppStatusManager';
import { chatroomParams } from '../list/opening';
import { closedRooms, ROOM_FIELDS, type Room } from '../list/roomOrder';
import { markRoomRead } from '../markRoomRead';
import { ClosedRoomRow } from './ClosedRoomRow';

/** The tutor's chatrooms that have ended. */
export const TutorChatRoomCancelHistoryPage = () => {
  const page = usePage();
  const ask = useAsk();
  // `now` is passed uncalled, so it runs once, on the first render. All rows share that time, and
  // later renders do not shift it.
  const [time] = useState(now);
  const isLoggedIn = AppStatusManager.isUserLogin();
  const unread = useUnreadList() ?? [];
  // `isValidCaseOnly` is false because ended rooms are the very ones wanted here; `closedRooms`
  // does the narrowing afterwards.
  const load = useLoad(
    async () =>
      rowsOf(await ask(requests.getChatroomListTutor({ isValidCaseOnly: false, FieldID: [...ROOM_FIELDS] }))),
    { on: 'focus', enabled: isLoggedIn },
  );
  usePush('chatMessage', load.reload);
  usePush('systemMessage', load.reload);
  useOnReconnect(load.reload);
  // Worked out on every render, so a change in the unread list shows without another request.
  // Before the first load it works on an empty list.
  const rooms = closedRooms(load.value ?? [], unread);
  const studentOf = useNicknames(
    rooms.map(({ SID }) => SID),
    load.value,
  );

  // The nickname travels with the params, so the chatroom is given the same name that the row
  // shows.
  const switchToChatroom = (room: Room) => {
    AnalyticsManager.logEvent('C_Tutor_CancelList_Item');
    markRoomRead(room);
    navigate('HistoryChatroom', chatroomParams(room, studentOf(room.SID)));
  };

  const list = (
    <FlatList
      data={rooms}
      keyExtractor={({ ID }) => String(ID)}
      contentContainerStyle={{ flexGrow: 1 }}
      ListEmptyComponent={<EmptyView icon="icon_lesson_empty" text={t('Tab3_Tutor.MyClass.nothing')} />}
      renderItem={({ item }) => (
        <ClosedRoomRow
          room={item}
          student={studentOf(item.SID)}
          news={newsOf(item, unread)}
          time={time}
          onPress={() => switchToChatroom(item)}
        />
      )}
    />
  );
  // Without a login the load is not enabled, so the list is drawn directly instead of through
  // `Loaded` and can show its empty view.
  return (
    <Page page={page} title={t('Tab3_Tutor.MyClass.deleted')} header={{ headerTextColor: Colors.DarkGray }}>
      {isLoggedIn ? <Loaded load={load}>{() => list}</Loaded> : list}
    </Page>
  );
};
