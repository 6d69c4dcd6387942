import { useSyncExternalStore } from 'react';
import { createListeners } from '@/platform/listeners';
import { createDrafts } from '@/session/drafts';
import { roomKey } from '@/session/unsentMessages';
import type { Room } from '../room/Room';

const drafts = createDrafts<string>('CHATROOM_DRAFT');
const changes = createListeners();
drafts.loaded.then(changes.notify);

/**
 * The text being written, kept for the user's next visit to this room. Two tabs that show the room share the text, so
 * that it can't be sent from both.
 */
export const useDraft = ({ userID, ids }: Room) => {
  const key = roomKey(userID, ids.CID, ids.TID);
  const text = useSyncExternalStore(changes.subscribe, () => drafts.get(key) ?? '');
  const setText = (next: string) => {
    if (next) drafts.keep(key, next);
    else drafts.forget(key);
    changes.notify();
  };
  return [text, setText] as const;
};
