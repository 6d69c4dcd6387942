import { createListeners } from '@/platform/listeners';
import { draftKey, drafts } from './drafts';

type UserID = number | null;

const changes = createListeners();
/** The chatrooms with messages that have not arrived. */
const rooms = new Map<string, 'sending' | 'failed'>();

const UNSENT = 'unsent ';

/** Names the unsent messages of a user's chatroom. */
export const roomKey = (user: UserID, CID: number, TID: number): string =>
  draftKey(user, `${UNSENT}${CID} ${TID}`);

export const unsentMessages = {
  subscribe: changes.subscribe,
  note(room: string, state?: 'sending' | 'failed'): void {
    if (rooms.get(room) === state) return;
    if (state) rooms.set(room, state);
    else rooms.delete(room);
    changes.notify();
  },
  existOf: (user: UserID): boolean => [...rooms.keys()].some((room) => room.startsWith(draftKey(user, ''))),
  /** True if a message has failed, or may have when the phone closed the app. */
  mayHaveFailedIn: (room: string): boolean => rooms.get(room) === 'failed',
};

drafts.loaded.then(() => {
  for (const key of drafts.keys()) if (key.includes(` ${UNSENT}`)) unsentMessages.note(key, 'failed');
});
