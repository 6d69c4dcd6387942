import { useSelector } from 'react-redux';
import { ask } from '@/net/ask';
import { createLoader } from '@/net/loader';
import { RecvMessageManager } from '@/net/RecvMessageManager';
import type { UnreadMsgEntry } from '@/net/records';
import { requests } from '@/net/requests';
import { done } from '@/net/results';
import { StoreActions, type StoreState } from '@/net/store';
import { WebSocketManager } from '@/net/WebSocketManager';
import { onForeground } from '@/platform/appState';
import { AppStatusManager } from '@/session/AppStatusManager';
import { onReconnect } from './keepLine';

const store = WebSocketManager.getReduxStore();

/** Loads the unread list from the server. True if the user has unread messages. */
export const refreshUnreadChats = async (): Promise<boolean> => {
  const unread = await ask(requests.unreadMsg({ isNumberOnly: true }));
  if (unread.kind === 'noConnection') return false;
  const list = unread.kind === 'done' && Array.isArray(unread.value) ? unread.value : [];
  store.dispatch(StoreActions.setUnreadMessage(list));
  return (list[0]?.totalUnreadMsg ?? 0) > 0;
};

const count = createLoader<boolean>();

/**
 * An open chatroom gets the same push later than this listener, and empties the list as it reads the message. So look
 * only afterwards whether anything is unread.
 */
const countIfStillUnread = (): void =>
  queueMicrotask(() => {
    if (store.getState().message.unreadList?.length)
      count.run('load', async () => done(await refreshUnreadChats()));
  });

const countPush = (): void => {
  const [first, ...others] = store.getState().message.unreadList ?? [];
  // The total isn't known yet: only the server can tell it.
  if (first?.totalUnreadMsg === undefined) {
    countIfStillUnread();
    return;
  }
  const counted = { ...first, totalUnreadMsg: first.totalUnreadMsg + 1 };
  store.dispatch(StoreActions.setUnreadMessage([counted, ...others]));
};

/** Keeps the number of unread messages up to date while the app is running. */
export const followUnreadChats = (): void => {
  RecvMessageManager.registerGetPushChatMessageListener('tabBar', countPush);
  onReconnect(refreshUnreadChats);
  // It also finds a line that has died while the app was in the back.
  onForeground(() => AppStatusManager.isUserLogin() && refreshUnreadChats());
};

const NONE: UnreadMsgEntry[] = [];

/**
 * The unread list. An empty one is always the same object: an open chatroom empties the list at each message, which
 * must not redraw the pages below.
 */
export const useUnreadList = () =>
  useSelector(({ message: { unreadList } }: StoreState) => (unreadList?.length === 0 ? NONE : unreadList));
