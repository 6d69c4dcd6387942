import { useDraft } from '@/components/page/useDraft';
import { draftKey, drafts } from '@/session/drafts';
import type { Room } from '../room/Room';

const nameOf = ({ ids }: Room): string => `message ${ids.CID} ${ids.TID}`;

/** The text being written in a room. Two tabs that show the room share it, so that it can't be sent from both. */
export const useMessageDraft = (room: Room) => useDraft(nameOf(room), '');

export const forgetMessageDraft = (room: Room): void => drafts.forget(draftKey(room.userID, nameOf(room)));
