import { drafts } from '@/session/drafts';
import { roomKey, unsentMessages } from '@/session/unsentMessages';
import { newestFirst } from '../model/history';
import { type ChatItem, Delivery, isFrom, isLocal, isUnsent, newItemId } from '../model/items';
import type { Room } from './Room';

/**
 * The visit that was last in front, for each room, as several tabs can hold the same room. Undefined once it has ended
 * with nothing unsent.
 */
const latest = new Map<string, Room | undefined>();
/** Rooms visited since the app was opened. Only in others can a stored message be one of an earlier time. */
const visited = new Set<string>();

const keyOf = ({ userID, ids }: Room): string => roomKey(userID, ids.CID, ids.TID);

const ownIn = (visit: Room): ChatItem[] => visit.get().messages.filter((item) => isFrom(item, visit.userID));

/**
 * The unsent messages, together with the stored ones of the same words: without these, an unsent text would be mistaken
 * for them in the history. The phone may clear the file of a photo or recording, but the user still sees that it is
 * unsent.
 */
const itemsToStore = (own: ChatItem[]): ChatItem[] => {
  const unsent = new Set(own.filter(isUnsent));
  const words = new Set([...unsent].flatMap(({ text }) => text ?? []));
  return own.filter((item) => unsent.has(item) || (item.text && words.has(item.text)));
};

/** Follows the messages that an earlier visit has on their way. */
const follow = (visit: Room, earlier: Room): void => {
  const awaited = new Set(
    ownIn(earlier).flatMap((item) => (item.status === Delivery.sending ? item._id : [])),
  );
  if (awaited.size === 0) return;
  earlier.subscribe(() => {
    for (const { _id, status, content } of ownIn(earlier).filter((item) => awaited.has(item._id))) {
      if (status !== Delivery.sending) awaited.delete(_id);
      const held = ownIn(visit).find((item) => item._id === _id);
      if (held?.status !== status || held?.content !== content) visit.update(_id, { status, content });
    }
  });
};

/** The visit to add an own message to that is ready only now, when the user may have left or come back. */
export const latestVisit = (visit: Room): Room => {
  const key = keyOf(visit);
  const found = latest.get(key) ?? visit;
  latest.set(key, found);
  return found;
};

/**
 * Call it whenever a room comes to the front. If the user has been in the same room elsewhere since, it takes over the
 * own messages from there and returns true: the room must then be read again.
 */
export const enterRoom = (visit: Room): boolean => {
  const key = keyOf(visit);
  const earlier = latest.get(key);
  const wasElsewhere = latest.has(key) && earlier !== visit;
  latest.set(key, visit);
  if (!wasElsewhere) return false;
  const { messages } = visit.get();
  if (earlier) {
    // Take stored messages too: without them, an unsent text of the same words would be mistaken for one of them.
    const others = messages.filter((item) => !isFrom(item, visit.userID));
    visit.set({ messages: [...ownIn(earlier), ...others].sort(newestFirst) });
    follow(visit, earlier);
  } else visit.set({ messages: messages.filter((item) => !isUnsent(item)) });
  return true;
};

/** Brings back what the app held when it was closed. Ids are counted anew since, and nothing is on its way any more. */
const bringBack = (visit: Room, items: ChatItem[]): void => {
  const messages = items.map((item) => ({
    ...item,
    ...(isLocal(item) && { _id: newItemId() }),
    ...(isUnsent(item) && { status: Delivery.failed }),
  }));
  visit.set({ messages: [...visit.get().messages, ...messages] });
};

/**
 * Keeps messages that didn't arrive, and shows them on the next visit. Read the history once `ready` has resolved, since
 * it tells which of them have arrived after all, and call `leave` at the end of the visit.
 */
export const keepUnsent = (visit: Room): { ready: Promise<void>; leave: () => void } => {
  const key = keyOf(visit);
  let isOver = false;
  let kept = '[]';
  visit.subscribe(() => {
    if (latest.get(key) !== visit) return;
    const own = ownIn(visit);
    const hasFailed = own.some(({ status }) => status === Delivery.failed);
    unsentMessages.note(key, hasFailed ? 'failed' : own.some(isUnsent) ? 'sending' : undefined);
    const items = itemsToStore(own);
    if (JSON.stringify(items) === kept) return;
    kept = JSON.stringify(items);
    if (items.length > 0) drafts.keep(key, items);
    else drafts.forget(key);
  });
  return {
    ready: drafts.loaded.then(() => {
      if (isOver) return;
      const items = drafts.get<ChatItem[]>(key);
      if (items && !visited.has(key)) bringBack(visit, items);
      visited.add(key);
    }),
    leave: () => {
      isOver = true;
      if (latest.get(key) === visit && !ownIn(visit).some(isUnsent)) latest.set(key, undefined);
    },
  };
};
