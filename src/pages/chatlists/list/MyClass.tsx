/*
 * Shows the tutor's open rooms, the strip to the closed ones and the leftover rooms in one
 * scrolling list. `useTutorRooms` supplies the arranged rooms with the unread entries, and
 * `useNicknames` adds the students' names by ID. A tap logs the event, marks the room as read and
 * opens it. Guests and tutors without rooms get the same empty view, which leads to the list of
 * cases.
 */
import { useEffect, useState } from 'react';
import { FlatList, type ScrollViewProps, StyleSheet } from 'react-native';
import { ButtonText } from '@/components/buttons/ButtonText';
import { Loaded } from '@/components/loading/Loaded';
import { EmptyView } from '@/components/loading/LoadViews';
import { PullToRefresh } from '@/components/loading/PullToRefresh';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { requireLogin } from '@/marketplace/account/guestGate';
import { useNicknames } from '@/marketplace/account/useNicknames';
import { newsOf } from '@/marketplace/case/chat/lastMessage';
import { openTutorChatroom } from '@/marketplace/case/openers';
import { CLEAR_OF_GIFT } from '@/marketplace/notices/clearOfGift';
import { now } from '@/platform/clock';
import { AppStatusManager } from '@/session/AppStatusManager';
import { ClosedRoomsRow } from './ClosedRoomsRow';
import { chatroomParams } from './opening';
import { RoomRow } from './RoomRow';
import { hasUnseenElsewhere, type Room } from './roomOrder';
import { useTutorRooms } from './useTutorRooms';

/**
 * Stands among the rooms as a row of its own. The literal type lets `=== CLOSED_ROOMS` tell it
 * from a `Room`, and as a key it can't clash with a numeric ID.
 */
const CLOSED_ROOMS = 'closedRooms' as const;

/** The list of the tutor's chatrooms. */
export const MyClass = (dragging: Pick<ScrollViewProps, 'onScrollBeginDrag' | 'onScrollEndDrag'>) => {
  const { load, markRead } = useTutorRooms();
  // Until the rooms have loaded, the list of IDs is empty.
  const studentOf = useNicknames(load.value?.studentIds ?? [], load.value?.open);
  // Kept in state so that re-renders pass the rows the same value; a changing one would load the
  // students' pictures anew each time.
  const [time] = useState(now);
  const isLoggedIn = AppStatusManager.isUserLogin();
  useEffect(() => {
    AnalyticsManager.setCurrentScreen(isLoggedIn ? 'S_Tutor_MyClass' : 'S_Tutor_MyClass_Before');
  }, [isLoggedIn]);

  // The nickname may not be known yet. The params then carry no `studentName`, and `useTutorHost`
  // looks the name up by ID.
  const onClickChatroomItem = (room: Room) => {
    AnalyticsManager.logEvent('C_Tutor_MyClass_Item');
    markRead(room);
    openTutorChatroom(room, chatroomParams(room, studentOf(room.SID)));
  };

  // Has to come after the hooks above, which must run in the same order whether or not the user is
  // logged in.
  if (!isLoggedIn) return <NoRooms />;
  // `isEmpty` has to produce an empty array, since the strip alone would count as a row and keep
  // `ListEmptyComponent` from showing. Otherwise two open rooms and one leftover give four rows,
  // with the strip third.
  return (
    <Loaded load={load}>
      {({ open, leftOver, isEmpty, unread }) => (
        <FlatList<Room | typeof CLOSED_ROOMS>
          {...dragging}
          data={isEmpty ? [] : [...open, CLOSED_ROOMS, ...leftOver]}
          keyExtractor={(row) => (row === CLOSED_ROOMS ? row : String(row.ID))}
          windowSize={5}
          contentContainerStyle={styles.rows}
          ListEmptyComponent={NoRooms}
          refreshControl={<PullToRefresh refreshing={load.pending === 'pull'} onRefresh={load.refresh} />}
          renderItem={({ item }) =>
            item === CLOSED_ROOMS ? (
              <ClosedRoomsRow hasUnseen={hasUnseenElsewhere(open, unread)} />
            ) : (
              <RoomRow
                room={item}
                student={studentOf(item.SID)}
                news={newsOf(item, unread)}
                time={time}
                onPress={() => onClickChatroomItem(item)}
              />
            )
          }
        />
      )}
    </Loaded>
  );
};

/**
 * For a guest `requireLogin()` stops the tap here, so neither the event nor the navigation
 * follows.
 */
const switchtoCase = () => {
  if (!requireLogin()) return;
  AnalyticsManager.logEvent('C_Tutor_MyClass_FindCase');
  navigate('CaseList');
};

const NoRooms = () => (
  <EmptyView icon="icon_lesson_empty" text={t('Tab3_Tutor.MyClass.nothing')}>
    <ButtonText text={t('Tab3_Tutor.MyClass.search')} style={styles.search} onPress={switchtoCase} />
  </EmptyView>
);

/**
 * `flexGrow` lets the content fill the list's height even when the empty view is all there is.
 */
const styles = StyleSheet.create({
  rows: { flexGrow: 1, ...CLEAR_OF_GIFT.onTabBar },
  search: { width: 180, marginTop: 8, backgroundColor: Colors.SecondaryOrange },
});
