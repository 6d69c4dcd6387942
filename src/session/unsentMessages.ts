import { createListeners } from '@/platform/listeners';
import { draftKey, drafts } from './drafts';

type UserID = number | null;

const changes = createListeners();
/** The chatrooms with messages that have failed, or may have when the phone closed the app. */
const rooms = new Set<string>();

const UNSENT = 'unsent ';

/** Names the unsent messages of a user's chatroom. */
export const roomKey = (user: UserID, CID: number, TID: number): string =>
  draftKey(user, `${UNSENT}${CID} ${TID}`);

export const unsentMessages = {
  subscribe: changes.subscribe,
  note(room: string, hasFailed: boolean): void {
    if (rooms.has(room) === hasFailed) return;
    if (hasFailed) rooms.add(room);
    else rooms.delete(room);
    changes.notify();
  },
  mayHaveFailedIn: (room: string): boolean => rooms.has(room),
};

drafts.loaded.then(() => {
  for (const key of drafts.keys()) if (key.includes(` ${UNSENT}`)) unsentMessages.note(key, true);
});
