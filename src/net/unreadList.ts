import { sameId } from '@/data/lookup';
import type { Id } from './envelope';
import type { LastMessage, UnreadMsgEntry } from './records';

export interface PushedMessage {
  CID: Id;
  SID: Id;
  TID: Id;
  Message?: string | null;
  Audio?: string | null;
  Image?: string | null;
  PDF?: LastMessage['PDF'];
}

const CONTENTS = ['Message', 'Audio', 'Image', 'PDF'] as const;

/** Replaces the content of a chatroom's last message by that of the push. A push without content changes nothing. */
const withContent = (last: LastMessage, push: PushedMessage): LastMessage => {
  const kind = CONTENTS.find((name) => push[name] !== undefined && push[name] !== null);
  return kind ? { ...last, Message: null, Audio: null, Image: null, PDF: null, [kind]: push[kind] } : last;
};

/**
 * The unread list after a push with a chat message. A chatroom without a last message gets another entry for each
 * push, so add up its entries to count its unread messages.
 */
export const withPushedMessage = (list: UnreadMsgEntry[], push: PushedMessage): UnreadMsgEntry[] => {
  const { CID, SID, TID } = push;
  let isListed = false;
  const updated = list.map((entry) => {
    const [last, ...earlier] = entry.lastMsg ?? [];
    if (!last || !sameId(entry.ID, CID) || !sameId(entry.SID, SID) || !sameId(entry.TID, TID)) return entry;
    isListed = true;
    return {
      ...entry,
      numOfUnreadMsg: entry.numOfUnreadMsg + 1,
      lastMsg: [withContent(last, push), ...earlier],
    };
  });
  return isListed ? updated : [...updated, { ID: CID, SID, TID, numOfUnreadMsg: 1 }];
};
