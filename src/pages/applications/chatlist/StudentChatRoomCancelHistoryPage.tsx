/*
 * Lists the student's ended chatrooms, each with its tutor and unread count. The rooms come first;
 * the tutors are looked up from them, and the unread messages load separately, so a row can appear
 * before its badge. Pressing a row opens the chatroom with the tutor's details found so far.
 */
import { FlatList } from 'react-native';
import { Loaded } from '@/components/loading/Loaded';
import { EmptyView } from '@/components/loading/LoadViews';
import { useLoad } from '@/components/loading/useLoad';
import { Page } from '@/components/page/Page';
import { usePage } from '@/components/page/usePage';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { newsOf } from '@/marketplace/case/chat/lastMessage';
import { ask } from '@/net/ask';
import { requests } from '@/net/requests';
import { mapResult, rowsOf } from '@/net/results';
import { AppStatusManager } from '@/session/AppStatusManager';
import { closedRooms } from './grouping';
import { ClosedChatRow } from './StudentChatRow';
import { switchToChatroom, useRoomTutors } from './useRoomTutors';

/**
 * `closedRooms` picks the ended rooms out of the student's full chatroom list.
 */
const loadClosedRooms = async () =>
  mapResult(rowsOf(await ask(requests.getStudentChatroomList())), closedRooms);

/** The student's chatrooms that have ended. */
export const StudentChatRoomCancelHistoryPage = () => {
  const page = usePage();
  // Without a login neither request is enabled and the page stays empty below its header.
  const enabled = AppStatusManager.isUserLogin();
  const closed = useLoad(loadClosedRooms, { enabled });
  // Loaded again on focus, so the badges are current after a visit to a chatroom. Until it
  // succeeds the count falls back to an empty list and rows show no badge.
  const unread = useLoad(() => ask(requests.unreadMsg()), { on: 'focus', enabled });
  const tutorOf = useRoomTutors(closed.value);
  return (
    <Page page={page} title={t('Tab3_Tutor.MyClass.deleted')} header={{ headerTextColor: Colors.DarkGray }}>
      {enabled && (
        <Loaded load={closed} empty={<EmptyView icon="icon_lesson_empty" />}>
          {(rooms) => (
            <FlatList
              data={rooms}
              keyExtractor={({ ID, TID }) => `${ID}-${TID}`}
              renderItem={({ item }) => (
                <ClosedChatRow
                  room={item}
                  tutor={tutorOf(item)}
                  unread={newsOf(item, unread.value ?? [])?.count}
                  onPress={() => switchToChatroom(item, tutorOf(item))}
                />
              )}
            />
          )}
        </Loaded>
      )}
    </Page>
  );
};
