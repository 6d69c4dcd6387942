import { sameId } from '@/data/lookup';
import { isBeingArranged, isClosed, isMatched, isQuickMatch } from '@/marketplace/case/caseRules';
import { newsOf } from '@/marketplace/case/chat/lastMessage';
import { CaseStatus, type MatchCaseRecord, type UnreadMsgEntry } from '@/net/records';

export const ROOM_FIELDS = [
  'ID',
  'TID',
  'SID',
  'CaseType',
  'Status',
  'isTutorSideLocked',
  'isTutorApply',
  'isReopen',
  'CreateTime',
  'StudentSex',
  'ExamType',
  'FirstLessonTime',
  'Subject',
  'Subject_Other',
] as const;

export type Room = Pick<MatchCaseRecord, 'ID' | 'TID' | 'SID' | 'Status' | 'CreateTime'> &
  Partial<Pick<MatchCaseRecord, (typeof ROOM_FIELDS)[number]>>;

/** Statuses of the rooms on the page of closed rooms. Rooms that closed in another way stay in this list. */
const PUT_AWAY = [101, 102, 103, 104, 111, 112, 142, 201, 202];

const isUnansweredQuickMatch = (room: Room): boolean =>
  isQuickMatch(room) && (room.Status === CaseStatus.talking || room.Status === CaseStatus.studentProposed);

/**
 * Leaves out locked invitations, which the tutor answers in the list of applications, unless the student has written
 * there: the tab's badge counts these messages.
 */
const isWaiting = (room: Room, unread: UnreadMsgEntry[]): boolean =>
  isBeingArranged(room) &&
  Boolean(!room.isTutorSideLocked || room.isTutorApply || room.isReopen || newsOf(room, unread)?.last);

const compareCaseCreateTime = (a: Room, b: Room): number => b.CreateTime - a.CreateTime;

/** When the student wrote the unread last message; 0 without one. */
const unreadSince = (room: Room, unread: UnreadMsgEntry[]): number => {
  const { count = 0, last } = newsOf(room, unread) ?? {};
  return count > 0 && last && sameId(last.SenderID, room.SID) ? (last.LastUpdate ?? 1) : 0;
};

export interface RoomList {
  /** Unread rooms first, then those still being arranged, then the matched ones; each part newest first. */
  open: Room[];
  /** Shown below the button that opens the closed rooms. */
  leftOver: Room[];
  isEmpty: boolean;
  studentIds: number[];
}

export const arrangeRooms = (all: readonly Room[], unread: UnreadMsgEntry[]): RoomList => {
  const rooms = all.filter((room) => !isUnansweredQuickMatch(room));
  const closed = rooms.filter(isClosed);
  const open = [isWaiting, isMatched]
    .flatMap((belongs) => rooms.filter((room) => belongs(room, unread)).sort(compareCaseCreateTime))
    .sort((a, b) => unreadSince(b, unread) - unreadSince(a, unread));
  return {
    open,
    leftOver: closed.filter(({ Status }) => !PUT_AWAY.includes(Status)),
    isEmpty: open.length + closed.length === 0,
    studentIds: [...new Set(rooms.map(({ SID }) => SID))],
  };
};

/** The rooms that have ended: those with a student's unread message first, the rest in the server's order. */
export const closedRooms = (all: readonly Room[], unread: UnreadMsgEntry[]): Room[] =>
  all.filter(isClosed).sort((a, b) => unreadSince(b, unread) - unreadSince(a, unread));

/** True when a room that the list doesn't show has unread messages. */
export const hasUnseenElsewhere = (open: readonly Room[], unread: UnreadMsgEntry[]): boolean =>
  unread.some((entry) => entry.numOfUnreadMsg > 0 && !open.some((room) => newsOf(room, [entry])));
