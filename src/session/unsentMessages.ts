import { createListeners } from '@/platform/listeners';
import { AsyncStorageManager } from './AsyncStorageManager';

type UserID = number | null;

const changes = createListeners();
/** The chatrooms with messages that have not arrived. */
const rooms = new Map<string, 'sending' | 'failed'>();

/** Names a user's chatroom in what the phone keeps of it. */
export const roomKey = (user: UserID, CID: number, TID: number): string => [user, CID, TID].join();

export const unsentMessages = {
  subscribe: changes.subscribe,
  note(room: string, state?: 'sending' | 'failed'): void {
    if (rooms.get(room) === state) return;
    if (state) rooms.set(room, state);
    else rooms.delete(room);
    changes.notify();
  },
  existOf: (user: UserID): boolean => [...rooms.keys()].some((room) => room.startsWith(`${user},`)),
  /** True if a message has failed, or may have when the phone closed the app. */
  mayHaveFailedIn: (room: string): boolean => rooms.get(room) === 'failed',
};

AsyncStorageManager.get<[room: string, messages: unknown][]>('CHATROOM_UNSENT')
  .then((stored) => {
    for (const [room] of stored ?? []) unsentMessages.note(room, 'failed');
  })
  .catch((error: unknown) => console.warn('Unsent messages could not be read', error));
