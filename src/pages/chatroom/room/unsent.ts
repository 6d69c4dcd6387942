import { createDrafts } from '@/session/drafts';
import { unsentMessages } from '@/session/unsentMessages';
import { type ChatItem, Delivery, isFrom, isLocal, isUnsent, newItemId } from '../model/items';
import type { Room } from './Room';
import type { RoomStore } from './roomStore';

type Visit = RoomStore & Pick<Room, 'userID' | 'ids'>;

/** Visits that ended while a message was on its way or had failed. */
const unfinished = new Map<string, Visit>();
/** The unsent texts of each room, as a phone may close the app at any time. */
const stored = createDrafts<ChatItem[]>('CHATROOM_UNSENT');
/** Rooms visited since the app was opened. Only in others can a stored text be one of an earlier time. */
const visited = new Set<string>();
/** Visits whose messages a later one has taken over, and stores from then on. */
const succeeded = new WeakSet<Visit>();

const ownIn = (visit: Visit): ChatItem[] => visit.get().messages.filter((item) => isFrom(item, visit.userID));

/**
 * The unsent texts, together with the stored messages of the same words: without these, an unsent text would be mistaken
 * for them in the history. Photos and recordings are left out, since a phone clears the place of their files.
 */
const textsToStore = (own: ChatItem[]): ChatItem[] => {
  const unsent = new Set(own.filter(isUnsent).flatMap(({ text }) => text ?? []));
  return own.filter(({ text }) => text && unsent.has(text));
};

const takeOver = (visit: Visit, earlier: Visit): void => {
  succeeded.add(earlier);
  // Take stored messages too, for the reason given above.
  visit.set({ messages: ownIn(earlier) });
  const awaited = new Set(ownIn(earlier).flatMap((item) => (isUnsent(item) ? item._id : [])));
  earlier.subscribe(() => {
    for (const { _id, status, content } of ownIn(earlier))
      if (awaited.has(_id)) visit.update(_id, { status, content });
  });
};

/** Brings back what the app held when it was closed. Ids are counted anew since, and nothing is on its way any more. */
const bringBack = (visit: Visit, texts: ChatItem[]): void => {
  const messages = texts.map((item) => ({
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
export const keepUnsent = (visit: Visit): { ready: Promise<void>; leave: () => void } => {
  const key = [visit.userID, visit.ids.CID, visit.ids.TID].join();
  const earlier = unfinished.get(key);
  unfinished.delete(key);
  let isOver = false;
  let kept = '[]';
  visit.subscribe(() => {
    if (succeeded.has(visit)) return;
    const own = ownIn(visit);
    unsentMessages.note(key, visit.userID, own.some(isUnsent));
    const texts = textsToStore(own);
    if (JSON.stringify(texts) === kept) return;
    kept = JSON.stringify(texts);
    if (texts.length > 0) stored.keep(key, texts);
    else stored.forget(key);
  });
  if (earlier && earlier !== visit) takeOver(visit, earlier);
  return {
    ready: stored.loaded.then(() => {
      if (isOver) return;
      const texts = stored.get(key);
      if (texts && !visited.has(key)) bringBack(visit, texts);
      visited.add(key);
    }),
    leave: () => {
      isOver = true;
      if (ownIn(visit).some(isUnsent)) unfinished.set(key, visit);
    },
  };
};
