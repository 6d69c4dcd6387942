import { useSelector } from 'react-redux';
import { ask } from '@/net/ask';
import { RecvMessageManager } from '@/net/RecvMessageManager';
import type { UnreadMsgEntry } from '@/net/records';
import { requests } from '@/net/requests';
import { StoreActions, type StoreState } from '@/net/store';
import { WebSocketManager } from '@/net/WebSocketManager';
import { onReconnect } from './keepLine';

const store = WebSocketManager.getReduxStore();

/** Brings the unread list from the server; true when the user has unread messages. */
export const refreshUnreadChats = async (timeLimit?: number): Promise<boolean> => {
  const unread = await ask(requests.unreadMsg({ isNumberOnly: true }), timeLimit);
  if (unread.kind === 'noConnection') return false;
  const list = unread.kind === 'done' && Array.isArray(unread.value) ? unread.value : [];
  store.dispatch(StoreActions.setUnreadMessage(list));
  return (list[0]?.totalUnreadMsg ?? 0) > 0;
};

/** An open chatroom hears the push after this does, reads it and empties the list: then there is nothing to count. */
const countIfStillUnread = (): void =>
  queueMicrotask(() => {
    if (store.getState().message.unreadList?.length) refreshUnreadChats();
  });

const countPush = (): void => {
  const [first, ...others] = store.getState().message.unreadList ?? [];
  // Only the server knows the total before it has told it once.
  if (first?.totalUnreadMsg === undefined) {
    countIfStillUnread();
    return;
  }
  const counted = { ...first, totalUnreadMsg: first.totalUnreadMsg + 1 };
  store.dispatch(StoreActions.setUnreadMessage([counted, ...others]));
};

/** Keeps the number of unread messages true while the app runs. */
export const followUnreadChats = (): void => {
  RecvMessageManager.registerGetPushChatMessageListener('tabBar', countPush);
  onReconnect(refreshUnreadChats);
};

const NONE: UnreadMsgEntry[] = [];

/** An open chatroom empties the list anew at each message, which is no reason to redraw the pages below it. */
export const useUnreadList = () =>
  useSelector(({ message: { unreadList } }: StoreState) => (unreadList?.length === 0 ? NONE : unreadList));
