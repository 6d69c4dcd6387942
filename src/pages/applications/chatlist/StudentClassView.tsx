/*
 * Shows the student's open requests and chatrooms in one list, where each item is a request header
 * with its rooms folded below it. `useChatList` owns the data and which requests are expanded;
 * this view looks up the tutors and keeps just the room whose rating is open. A press on a header
 * goes to the applicants, and a press on a room leads to a notice, a rating or the chatroom.
 * Closed rooms that are to be shown again follow in the footer.
 */
import { Fragment, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { PillButton } from '@/components/buttons/PillButton';
import { FailedStrip, FailedView, LoadingView } from '@/components/loading/LoadViews';
import { PullToRefresh } from '@/components/loading/PullToRefresh';
import type { PageHandle } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t, textsOf } from '@/i18n/Translations';
import { ReadingScene } from '@/img/scenes/ApplicationScenes';
import { navigate } from '@/managers/navigation';
import { usePageKey } from '@/managers/useParams';
import { newsOf } from '@/marketplace/case/chat/lastMessage';
import type { MatchCaseRecord } from '@/net/records';
import { serverTime } from '@/platform/clock';
import { AppStatusManager } from '@/session/AppStatusManager';
import type { ListScroll } from '../MyCasesPage';
import { logRequestOpened, startRequest } from '../ownRequests';
import { ratingOffer } from '../rating/ratingRules';
import { StudentRating } from '../rating/StudentRating';
import { isOpen, newestApplicants } from '../requestRules';
import { useTutors } from '../useTutors';
import { ButtonCSChatroom } from './ButtonCSChatroom';
import { ClosedHeader, RequestHeader } from './headers';
import { cancellationNotice, StudentChatRow } from './StudentChatRow';
import { useChatList } from './useChatList';
import { CHAT_TUTOR_FIELDS, switchToChatroom, useRoomTutors } from './useRoomTutors';

const text = textsOf('Tab3_Student.StudentClassView');

const NoCases = () => (
  <View style={styles.empty}>
    <ButtonsRow color={Colors.ContentGray}>{text('lessonEmptyPhrase0')}</ButtonsRow>
    <ButtonsRow bold size={Sizes.T1} color={Colors.TitleGreen}>
      {text('lessonEmptyPhrase1')}
    </ButtonsRow>
    <ReadingScene size={240} />
    <PillButton text={text('apply')} onPress={() => startRequest('C_Student_CaseMatched_Create')} />
  </View>
);

/** Open requests, then the chatrooms grouped by request, then the button that opens the closed chatrooms. */
export const StudentClassView = ({ page, scroll }: { page: PageHandle; scroll: ListScroll }) => {
  const list = useChatList();
  const { chats, cases, expanded, failure } = list;
  // `chats` is undefined until loaded, hence the defaults.
  const { groups, closed = [], reshown, hasClosedUnread = false } = chats?.grouping ?? {};
  const ownRequests = cases?.list ?? [];
  const tutorOf = useRoomTutors(chats?.rooms);
  // The headers show applicants who may have no chatroom yet, so they are looked up apart from the
  // tutors of the rooms.
  const applicantOf = useTutors(ownRequests.flatMap(newestApplicants), CHAT_TUTOR_FIELDS, cases);
  const [rated, setRated] = useState<MatchCaseRecord>();
  const go_back_key = usePageKey();

  const news = (room: MatchCaseRecord) => newsOf(room, chats?.unread ?? []);
  const offer = (room: MatchCaseRecord) => ratingOffer(room, chats?.skips ?? {}, serverTime());

  const openRequest = (caseId: number) => {
    logRequestOpened();
    navigate('StudentCaseApplicationsV2', { caseId, from: 'ChatRoomHistory', go_back_key, isFullList: true });
  };
  // The order matters: a room with a notice doesn't open, and one whose rating is due opens from
  // the rating sheet instead. `updateChatRoomCount` is called just for rooms that open directly
  // and whose rating wasn't skipped, before leaving for the chatroom.
  const openRoom = (room: MatchCaseRecord) => {
    const notice = cancellationNotice(room);
    if (notice) return page.openDialog({ title: notice, middleWord: t('General.confirm2') });
    if (offer(room).isAsked) return setRated(room);
    if (!offer(room).isSkipped) list.updateChatRoomCount(room);
    switchToChatroom(room, tutorOf(room));
  };

  // Filters before numbering, so separators stand between visible rows and not above the first
  // one. The key joins both IDs because several tutors can share one request.
  const chatRows = (rooms: readonly MatchCaseRecord[]) =>
    rooms
      .filter(({ ID }) => expanded.includes(ID))
      .map((room, place) => (
        <Fragment key={`${room.ID}-${room.TID}`}>
          {place > 0 && <View style={styles.separator} />}
          <StudentChatRow
            room={room}
            tutor={tutorOf(room)}
            news={news(room)}
            offersRating={offer(room).hasBadge}
            onPress={() => openRoom(room)}
          />
        </Fragment>
      ));

  // The ID may come from a request without rooms, which gives an empty array, or from a group
  // whose request isn't in the list, which gives an undefined `request`.
  const section = (id: number) => {
    const rooms = groups?.get(id) ?? [];
    return (
      <>
        <RequestHeader
          id={id}
          request={ownRequests.find(({ ID }) => ID === id)}
          rooms={rooms}
          hasNews={rooms.some((room) => news(room)?.count)}
          isExpanded={expanded.includes(id)}
          sexOf={(TID) => applicantOf(TID)?.Sex}
          avatarTime={cases?.time}
          onPress={() => openRequest(id)}
          onToggle={() => list.toggleList(id)}
        />
        {chatRows(rooms)}
      </>
    );
  };

  // Has to stay below the hooks, which must run in the same order on each render.
  if (list.isLoading) return <LoadingView />;
  // Leaves out open requests that already have a group; otherwise their ID would be in the list
  // twice, and so would the key made from it.
  const waiting = ownRequests.filter((request) => isOpen(request) && !groups?.has(request.ID));
  // Requests still waiting for a room come first: with 7 and 8 open and groups for 8 and 5, the
  // list is 7, 8, 5.
  const ids = [...waiting.map(({ ID }) => ID), ...(groups?.keys() ?? [])];
  // Counts closed rooms too, so a student who has nothing but those sees the button to them and
  // not the invitation to apply.
  const hasRooms = Boolean(chats?.rooms.length);
  const hasAgent = AppStatusManager.isUserLogin() && AppStatusManager.getIsManualAccount();
  // A failure fills the page if there is no request or group to show; otherwise a strip above the
  // list reports it and the older data stays visible.
  if (failure && ids.length === 0) return <FailedView failure={failure} onRetry={list.update} />;
  return (
    <>
      {failure && <FailedStrip text={t('Kit.refreshFailed')} onRetry={list.update} />}
      <FlatList
        {...scroll}
        data={ids}
        keyExtractor={String}
        initialNumToRender={15}
        renderItem={({ item }) => section(item)}
        refreshControl={<PullToRefresh refreshing={list.isPulled} onRefresh={list.refresh} />}
        ListHeaderComponent={hasAgent ? <ButtonCSChatroom /> : undefined}
        ListEmptyComponent={hasRooms || hasAgent ? undefined : <NoCases />}
        ListFooterComponent={
          <View>
            {hasRooms && <ClosedHeader hasNews={hasClosedUnread} />}
            {chatRows(closed.filter(({ ID }) => reshown?.has(ID)))}
          </View>
        }
      />
      {rated && (
        <StudentRating
          item={rated}
          nickName={tutorOf(rated).name}
          sex={tutorOf(rated).profile?.Sex}
          onRated={list.update}
          cancel={() => setRated(undefined)}
          confirm={() => {
            // This render's `rated` still holds the room after the reset, so the next line can use
            // it.
            setRated(undefined);
            // The student may have moved to another page by the time this runs, and then the
            // chatroom must not open over it.
            if (page.isInFront()) switchToChatroom(rated, tutorOf(rated));
          }}
        />
      )}
    </>
  );
};

const styles = StyleSheet.create({
  separator: { height: 1, marginLeft: 88, marginRight: 16, backgroundColor: Colors.horizontalDivider },
  empty: { flexGrow: 1, paddingTop: 24, gap: 14, alignItems: 'center', justifyContent: 'center' },
});
