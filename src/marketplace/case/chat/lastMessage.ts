import { sameId } from '@/data/lookup';
import type { Id } from '@/net/envelope';
import type { LastMessage, MatchCaseRecord, UnreadMsgEntry } from '@/net/records';
import { hideChineseNumber, hideEmail, hidePhoneNumber } from '@/tools/contactGuards';
import { isTeaching } from '../caseRules';

export type RoomIds = Pick<MatchCaseRecord, 'ID' | 'SID' | 'TID'>;

const isOf = (room: RoomIds, entry: UnreadMsgEntry): boolean =>
  sameId(entry.ID, room.ID) && sameId(entry.SID, room.SID) && sameId(entry.TID, room.TID);

/** What the unread list knows of one chatroom. */
export interface RoomNews {
  count: number;
  last?: LastMessage;
  TutorLastSeenTime?: number;
}

const unreadIn = (entries: UnreadMsgEntry[]): number =>
  entries.reduce((sum, entry) => sum + (entry.numOfUnreadMsg || 0), 0);

/**
 * What the unread list tells of a chatroom; undefined if it isn't in the list. After pushes it can have several
 * entries there.
 */
export const newsOf = (room: RoomIds, unreadList: UnreadMsgEntry[]): RoomNews | undefined => {
  const entries = unreadList.filter((entry) => isOf(room, entry));
  if (entries.length === 0) return undefined;
  const newest = entries.findLast((entry) => entry.lastMsg?.length);
  return {
    count: unreadIn(entries),
    last: newest?.lastMsg?.[0],
    TutorLastSeenTime: newest?.TutorLastSeenTime,
  };
};

/** The unread list after a chatroom has been read. Its first entry gets the new total. */
export const withRoomRead = (room: RoomIds, unreadList: UnreadMsgEntry[]): UnreadMsgEntry[] => {
  const read = unreadList.map((entry) => (isOf(room, entry) ? { ...entry, numOfUnreadMsg: 0 } : entry));
  return read.map((entry, index) => (index === 0 ? { ...entry, totalUnreadMsg: unreadIn(read) } : entry));
};

export const hideMessageWithStar = (text: string): string => '*'.repeat(text.length);

export const hideContactDetails = (text: string): string =>
  hideChineseNumber(hideEmail(hidePhoneNumber(text, true)));

/** The text of a last message for a list. Contact details are hidden until student and tutor are matched. */
export const previewText = (
  last: LastMessage,
  room: Pick<MatchCaseRecord, 'Status' | 'isContinuedCase'>,
  readerId: Id | null,
): string => {
  const text = last.Message ?? '';
  if (last.isHideMsg && !sameId(last.SenderID, readerId)) return hideMessageWithStar(text);
  return isTeaching(room) ? text : hideContactDetails(text);
};
