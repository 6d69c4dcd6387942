import { drafts } from '@/session/drafts';
import { roomKey, unsentMessages } from '@/session/unsentMessages';
import { newestFirst } from '../model/history';
import { type ChatItem, Delivery, isFrom, isLocal, isUnsent, newItemId } from '../model/items';
import type { Room } from './Room';

/** The visit that was last in front, for each room, as several tabs can hold the same room. It may have ended since. */
const latest = new Map<string, Room>();

const keyOf = ({ userID, ids }: Room): string => roomKey(userID, ids.CID, ids.TID);

const wordsOf = (items: ChatItem[]): Set<string> => new Set(items.flatMap(({ text }) => text ?? []));
const isAmong = (words: Set<string>, { text }: ChatItem): boolean => text !== undefined && words.has(text);

/** The visit that holds the user's messages now, as the user may have left the room and come back meanwhile. */
export const latestVisit = (visit: Room): Room => latest.get(keyOf(visit)) ?? visit;

/** Stores the unsent messages whenever they change. Call it once for each visit. */
export const keepUnsent = (visit: Room): void => {
  const key = keyOf(visit);
  let kept = '';
  visit.subscribe(() => {
    if (latest.get(key) !== visit) return;
    const own = visit.get().messages.filter((item) => isFrom(item, visit.userID));
    const unsent = own.filter(isUnsent);
    const words = wordsOf(unsent);
    // Keep sent messages of the same words too: without them, an unsent text would be taken for one of them.
    const items = own.filter((item) => isUnsent(item) || isAmong(words, item));
    if (JSON.stringify(items) === kept) return;
    kept = JSON.stringify(items);
    const hasFailed = unsent.some(({ status }) => status === Delivery.failed);
    unsentMessages.note(key, hasFailed);
    if (items.length > 0) drafts.keep(key, items);
    else drafts.forget(key);
  });
};

/** What the app held when it was closed. Ids are counted anew since, and nothing is on its way any more. */
const afterRestart = (item: ChatItem): ChatItem => ({
  ...item,
  ...(isLocal(item) && { _id: newItemId() }),
  ...(isUnsent(item) && { status: Delivery.failed }),
});

/**
 * Call it whenever a room comes to the front. Unless it was the last one there, it takes over what is unsent and returns
 * true: a history that it has read by then must be read again.
 */
export const enterRoom = async (visit: Room): Promise<boolean> => {
  await drafts.loaded;
  const key = keyOf(visit);
  if (latest.get(key) === visit) return false;
  const stored = drafts.get<ChatItem[]>(key) ?? [];
  const taken = latest.has(key) ? stored : stored.map(afterRestart);
  latest.set(key, visit);
  const words = wordsOf(taken);
  const others = visit
    .get()
    .messages.filter((item) => !isFrom(item, visit.userID) || !(isUnsent(item) || isAmong(words, item)));
  visit.set({ messages: [...taken, ...others].sort(newestFirst) });
  return true;
};
