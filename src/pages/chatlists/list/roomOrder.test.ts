/*
 * Checks how the tutor's rooms are sorted, filtered and counted, with small builders for rooms and
 * unread entries that agree on their IDs.
 */
import { describe, expect, it } from 'vitest';
import { arrangeRooms, hasUnseenElsewhere, type Room } from './roomOrder';

const TID = 2001;
/**
 * `CreateTime` equals the ID, so a higher ID means a newer room, and room 1 belongs to student
 * 1001.
 */
const room = (ID: number, Status: number, more: Partial<Room> = {}): Room => ({
  ID,
  TID,
  SID: 1000 + ID,
  Status,
  CreateTime: ID,
  ...more,
});
/**
 * The student is the sender by default; passing `TID` makes the tutor the author of the last
 * message.
 */
const unread = (ID: number, LastUpdate: number, SenderID = 1000 + ID) => ({
  ID,
  TID,
  SID: 1000 + ID,
  numOfUnreadMsg: 1,
  lastMsg: [{ SenderID, LastUpdate }],
});
const ids = (rooms: Room[]) => rooms.map(({ ID }) => ID);

describe("the tutor's chat list", () => {
  it("puts the students' unread messages first, then waiting rooms, then matched ones", () => {
    // Without unread messages the waiting rooms 6, 4, 3, 1 precede the matched 5, 2. Then room 2
    // (200) and room 1 (100) move to the front, while room 3 keeps its place because its last
    // message is the tutor's own.
    const rooms = [room(1, 0), room(2, 99), room(3, 1), room(4, 3), room(5, 99), room(6, 0)];
    expect(ids(arrangeRooms(rooms, []).open)).toEqual([6, 4, 3, 1, 5, 2]);
    expect(ids(arrangeRooms(rooms, [unread(1, 100), unread(2, 200), unread(3, 300, TID)]).open)).toEqual([
      2, 1, 6, 4, 3, 5,
    ]);
  });

  it('leaves out locked invitations, unanswered quick matches and closed rooms', () => {
    const locked = { isTutorSideLocked: true };
    const list = arrangeRooms(
      [
        room(1, 1, locked),
        room(2, 1, { ...locked, isReopen: true }),
        room(3, 0, { ...locked, isTutorApply: true }),
        room(4, 2, { CaseType: 4 }),
        room(5, 1, { CaseType: 4 }),
        room(6, 102),
        room(7, 121),
      ],
      [],
    );
    // Room 1 is a locked invitation, 4 an unanswered quick match, and 6 belongs on the page of
    // closed rooms. Room 7 is closed with a status outside that page's list, so it is left over.
    expect([ids(list.open), ids(list.leftOver)]).toEqual([[5, 3, 2], [7]]);
    expect(list.studentIds).not.toContain(1004);
  });

  it('shows a locked invitation once the student has written there', () => {
    const invitation = room(1, 0, { isTutorSideLocked: true });
    expect(ids(arrangeRooms([invitation, room(2, 99)], [unread(1, 100)]).open)).toEqual([1, 2]);
  });

  it('keeps the way to closed rooms for a tutor who has no others', () => {
    // Status 101 puts nothing in either list, yet the closed room still counts: 0 open + 1 closed
    // is not empty.
    expect([arrangeRooms([room(1, 101)], []).isEmpty, arrangeRooms([], []).isEmpty]).toEqual([false, true]);
  });

  it('tells of unread messages in rooms that it does not show', () => {
    const open = [room(1, 0)];
    expect(hasUnseenElsewhere(open, [unread(1, 1)])).toBe(false);
    for (const shown of [open, []]) expect(hasUnseenElsewhere(shown, [unread(2, 1)])).toBe(true);
  });
});
