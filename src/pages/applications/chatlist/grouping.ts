import { sameId } from '@/data/lookup';
import { isClosed, isQuickMatch } from '@/marketplace/case/caseRules';
import { newsOf } from '@/marketplace/case/chat/lastMessage';
import { CaseStatus, type MatchCaseRecord, type UnreadMsgEntry } from '@/net/records';
import { AppStatusManager } from '@/session/AppStatusManager';

export type ListedRoom = Pick<MatchCaseRecord, 'ID' | 'SID' | 'TID' | 'Status' | 'CreateTime'> &
  Partial<Pick<MatchCaseRecord, 'CaseType'>>;

const BY_TUTOR: readonly number[] = [CaseStatus.cancelledByTutor, CaseStatus.deletedByTutor];

const CLOSING: readonly number[] = [
  ...BY_TUTOR,
  CaseStatus.cancelledByStudent,
  CaseStatus.expired,
  CaseStatus.otherTutorChosen,
  CaseStatus.deletedByStudent,
];

const hasClosingStatus = ({ Status }: ListedRoom) => CLOSING.includes(Status);

const isRecent = ({ CreateTime }: ListedRoom) => CreateTime > AppStatusManager.getUnreadDeleteMsgStartTime();

/** Leaves out quick matches that nobody has accepted yet: they have no chatroom to show. */
const splitRooms = <Room extends ListedRoom>(rooms: readonly Room[]) => {
  const kept = rooms.filter((room) => !(isQuickMatch(room) && room.Status <= CaseStatus.tutorProposed));
  return { active: kept.filter((room) => !hasClosingStatus(room)), closing: kept.filter(hasClosingStatus) };
};

/** Requests in which a tutor wrote last and is unread come first, the newest such message on top. */
const sortLastUnreadMsgTime = <Room extends ListedRoom>(rooms: Room[], unread: UnreadMsgEntry[]): Room[] => {
  const oldestFirst = unread
    .filter(({ numOfUnreadMsg, lastMsg, TID }) => numOfUnreadMsg > 0 && sameId(lastMsg?.[0]?.SenderID, TID))
    .sort((a, b) => (a.lastMsg?.[0]?.LastUpdate ?? 0) - (b.lastMsg?.[0]?.LastUpdate ?? 0))
    .map(({ ID }) => String(ID));
  return [...rooms].sort(
    (a, b) => oldestFirst.lastIndexOf(String(b.ID)) - oldestFirst.lastIndexOf(String(a.ID)),
  );
};

export interface Grouping<Room> {
  /** The chatrooms of each request, in the order of the list. */
  groups: Map<number, Room[]>;
  closed: Room[];
  /** Requests whose group shows a chatroom although its tutor has closed it. */
  reshown: Set<number>;
  hasClosedUnread: boolean;
}

/**
 * A request's first closed chatroom goes to `closed`. A second one, if its tutor closed it recently, stays in the
 * group: once for each request and each tutor.
 */
export const classifyTutorDetail = <Room extends ListedRoom>(
  rooms: readonly Room[],
  unread: UnreadMsgEntry[],
): Grouping<Room> => {
  const { active, closing } = splitRooms(rooms);
  const groups = new Map<number, Room[]>();
  const closed: Room[] = [];
  const reshown = new Set<number>();
  const reshownTutors = new Set<number>();
  const putInGroup = (room: Room) => groups.set(room.ID, [...(groups.get(room.ID) ?? []), room]);

  for (const room of [...sortLastUnreadMsgTime(active, unread), ...closing]) {
    const isRepeat =
      BY_TUTOR.includes(room.Status) && isRecent(room) && closed.some(({ ID }) => ID === room.ID);
    if (!isClosed(room)) putInGroup(room);
    else if (!isRepeat) closed.push(room);
    else if (!reshown.has(room.ID) && !reshownTutors.has(room.TID)) {
      putInGroup(room);
      reshown.add(room.ID);
      reshownTutors.add(room.TID);
    }
  }
  return { groups, closed, reshown, hasClosedUnread: closing.some((room) => newsOf(room, unread)?.count) };
};

/** The rows of the page of closed chatrooms. Those whose lessons were cancelled come first. */
export const closedRooms = <Room extends ListedRoom>(rooms: readonly Room[]): Room[] => {
  const { active, closing } = splitRooms(rooms);
  return [...active.filter(isClosed), ...closing];
};
