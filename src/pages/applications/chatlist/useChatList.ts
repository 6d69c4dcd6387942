/*
 * Loads the student's chatrooms, unread messages and requests, and keeps them in step with the
 * unread list in the shared store. Chats and requests are two separate loads, so either can be
 * reloaded or fail without the other. Loaded unread entries flow out to the store, and a foreign
 * change of the store flows back in as a reload; a remembered copy of the list keeps these two
 * directions from setting each other off. Which groups are unfolded is derived from the grouping
 * of the latest load.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useLoad } from '@/components/loading/useLoad';
import { useOnReconnect } from '@/components/page/useOnReconnect';
import { usePush } from '@/components/page/usePush';
import { useUnreadList } from '@/managers/unreadChats';
import { withRoomRead } from '@/marketplace/case/chat/lastMessage';
import { ask } from '@/net/ask';
import type { MatchCaseRecord, UnreadMsgEntry } from '@/net/records';
import { requests } from '@/net/requests';
import { done, mapResult, type Result, rowsOf } from '@/net/results';
import { StoreActions } from '@/net/store';
import { WebSocketManager } from '@/net/WebSocketManager';
import { serverTime } from '@/platform/clock';
import { AppStatusManager } from '@/session/AppStatusManager';
import { toggled } from '@/tools/lists';
import { askOwnRequests, onRequestDeleted } from '../ownRequests';
import { readSkips, type Skips } from '../rating/ratingRules';
import { isWaitingApplicant, orderRequests } from '../requestRules';
import { classifyTutorDetail, type Grouping } from './grouping';

const REQUEST_FIELDS = [
  'ID',
  'TID',
  'CreateTime',
  'TutorIDList',
  'LastUpdate',
  'Subject',
  'Subject_Other',
  'ExamType',
  'Level',
  'Status',
];

export interface Chats {
  rooms: MatchCaseRecord[];
  /**
   * Worked out once for each load. A later change of `unread` alone leaves it as it is, so groups
   * don't jump about when a room is read.
   */
  grouping: Grouping<MatchCaseRecord>;
  unread: UnreadMsgEntry[];
  skips: Skips;
}

/**
 * The room list is essential, so its failure is returned as it is. For the unread messages only a
 * lost connection fails the load; after another failure or an empty answer, the entries known from
 * the previous load stay in use.
 */
const loadChats = async (known: UnreadMsgEntry[] = []): Promise<Result<Chats>> => {
  const [list, news] = await Promise.all([ask(requests.getStudentChatroomList()), ask(requests.unreadMsg())]);
  const listed = rowsOf(list);
  if (listed.kind !== 'done') return listed;
  if (news.kind === 'noConnection') return news;
  const rooms = listed.value;
  const unread = news.kind === 'done' && news.value.length > 0 ? news.value : known;
  return done({ rooms, unread, grouping: classifyTutorDetail(rooms, unread), skips: await readSkips() });
};

const loadRequests = async () =>
  mapResult(await askOwnRequests({ isFullList: true, FieldID: REQUEST_FIELDS }), (cases) => ({
    time: serverTime(),
    list: orderRequests(cases, (entry) => isWaitingApplicant(entry, serverTime())),
  }));

/**
 * Shares the unread list with the tab's badge. `onNews` runs when something else changes that list, such as a new
 * message.
 */
const useSharedUnread = (unread: UnreadMsgEntry[] | undefined, onNews: () => void) => {
  const isFocused = useIsFocused();
  const stored = useUnreadList();
  // The list last seen in the store or sent to it. `share` sets it before dispatching, so when the
  // same list comes back through `stored` it equals this one and isn't news. Otherwise each load
  // would trigger the next.
  const heard = useRef(stored);
  const share = (list: UnreadMsgEntry[]) => {
    heard.current = list;
    WebSocketManager.getReduxStore().dispatch(StoreActions.setUnreadMessage(list));
  };
  // Compares by content, since an equal list may arrive as a new array. A missing list is
  // remembered but never counts as news.
  const hear = useEffectEvent((list: typeof stored) => {
    const isNews = list && JSON.stringify(list) !== JSON.stringify(heard.current);
    heard.current = list;
    if (isNews) onNews();
  });
  // Being an effect event, it reads the current focus without making a change of focus send the
  // list again. An empty list isn't passed on.
  const tell = useEffectEvent((list?: UnreadMsgEntry[]) => {
    if (isFocused && list?.length) share(list);
  });
  useEffect(() => hear(stored), [stored]);
  useEffect(() => tell(unread), [unread]);
  return share;
};

/** After each load, the first group is unfolded, and so are those that the student left unfolded. */
const useExpanded = (grouping: Chats['grouping'] | undefined) => {
  const [chosen, setChosen] = useState<{ of?: Chats['grouping']; ids: number[] }>();
  const first = [...(grouping?.groups.keys() ?? [])].slice(0, 1);
  // A choice counts only for the grouping on which it was made. A load brings a new grouping
  // object, and the default applies again: with 7 as the first group and 3 stored, 7 and 3 are
  // unfolded.
  const expanded =
    chosen && chosen.of === grouping ? chosen.ids : [...first, ...AppStatusManager.getExpandedTutorList()];
  const toggleList = (id: number) => {
    const ids = toggled(expanded, id);
    setChosen({ of: grouping, ids: AppStatusManager.setExpandedTutorList(ids) });
  };
  return { expanded, toggleList };
};

/** The student's chatrooms and requests, kept up to date while their tab is in front. */
export const useChatList = () => {
  const isFocused = useIsFocused();
  const options = { on: 'focus', enabled: AppStatusManager.isUserLogin() } as const;
  const chats = useLoad<Chats>((old) => loadChats(old?.unread), options);
  const cases = useLoad(loadRequests, options);

  const update = () => {
    if (!isFocused) return;
    chats.reload();
    cases.reload();
  };
  const share = useSharedUnread(chats.value?.unread, update);
  useOnReconnect(update);
  usePush('tutorApplyCase', () => isFocused && cases.reload());
  usePush('systemMessage', update);
  // The effect subscribes once, yet a deletion must run the `update` of the latest render. A plain
  // closure would keep the focus of the first render.
  const hearDeletion = useEffectEvent(update);
  useEffect(() => onRequestDeleted(() => hearDeletion()), []);

  // Loading lasts until both loads have a value or a failure. Without a login they are disabled,
  // so the page must not wait for them.
  return {
    ...useExpanded(chats.value?.grouping),
    chats: chats.value,
    cases: cases.value,
    isLoading: options.enabled && [chats, cases].some(({ value, failed }) => !value && !failed),
    failure: (chats.failed ?? cases.failed)?.failure,
    isPulled: chats.pending === 'pull',
    update,
    // Unlike `update`, this doesn't look at the focus.
    refresh() {
      chats.refresh();
      cases.refresh();
    },
    updateChatRoomCount(room: MatchCaseRecord) {
      // Without a line the room can't show them.
      if (!chats.value?.unread.length || WebSocketManager.getState() !== 'STATE_CONNECTED') return;
      // The store is told directly, because the effect that follows a change of `unread` would
      // hold back a list that has become empty.
      share(withRoomRead(room, chats.value.unread));
      chats.update((held) => ({ ...held, unread: withRoomRead(room, held.unread) }));
    },
  };
};
