import { unsentMessages } from '@/session/unsentMessages';
import { type ChatItem, isFrom, isUnsent } from '../model/items';
import type { Room } from './Room';
import type { RoomStore } from './roomStore';

type Visit = RoomStore & Pick<Room, 'userID' | 'ids'>;

/** Visits that ended while a message was on its way or had failed. */
const unfinished = new Map<string, Visit>();

const ownIn = (visit: Visit): ChatItem[] => visit.get().messages.filter((item) => isFrom(item, visit.userID));

const takeOver = (visit: Visit, earlier: Visit): void => {
  // Take stored messages too: without them, an unsent text would be mistaken for the same words in the history.
  visit.set({ messages: ownIn(earlier) });
  const awaited = new Set(ownIn(earlier).flatMap((item) => (isUnsent(item) ? item._id : [])));
  earlier.subscribe(() => {
    for (const { _id, status, content } of ownIn(earlier))
      if (awaited.has(_id)) visit.update(_id, { status, content });
  });
};

/** Keeps messages that didn't arrive, and shows them on the next visit. Returns the function to call on leaving. */
export const keepUnsent = (visit: Visit): (() => void) => {
  const key = [visit.userID, visit.ids.CID, visit.ids.TID].join();
  const earlier = unfinished.get(key);
  unfinished.delete(key);
  visit.subscribe(() => unsentMessages.note(key, visit.userID, ownIn(visit).some(isUnsent)));
  if (earlier && earlier !== visit) takeOver(visit, earlier);
  return () => {
    if (ownIn(visit).some(isUnsent)) unfinished.set(key, visit);
  };
};
