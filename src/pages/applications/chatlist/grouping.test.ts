/*
 * Checks how rooms and unread messages become the groups and the closed list of the chat page,
 * using plain records and no server. `room` and `unread` build the smallest records that the rules
 * read, and `tutors` reduces a result to its TIDs. Since `room` sets `CreateTime` one above `OLD`,
 * a room counts as recent unless `OLD` is passed in.
 */
import { expect, test } from 'vitest';
import { classifyTutorDetail, closedRooms, type ListedRoom } from './grouping';

const OLD = { CreateTime: 1574803468119 };

const room = (ID: number, TID: number, Status: number, more?: Partial<ListedRoom>): ListedRoom => ({
  ID,
  SID: 1,
  TID,
  Status,
  CreateTime: OLD.CreateTime + 1,
  ...more,
});

const unread = (ID: number, TID: number, LastUpdate: number, SenderID = TID) => ({
  ID,
  SID: 1,
  TID,
  numOfUnreadMsg: 1,
  lastMsg: [{ SenderID, LastUpdate }],
});

const tutors = (rooms: ListedRoom[] = []) => rooms.map(({ TID }) => TID);

test('requests with unread words of a tutor come first, the newest on top', () => {
  const rooms = [room(1, 11, 0), room(2, 21, 0), room(3, 31, 0), room(4, 41, 0), room(2, 22, 99)];
  // The entry for request 1 is the newest, yet its sender is 1 and not tutor 11, so it lifts
  // nothing. Requests 3 and 4 tie at 5, and the later entry wins.
  const news = [unread(2, 22, 9), unread(3, 31, 5), unread(4, 41, 5), unread(1, 11, 20, 1)];
  const { groups } = classifyTutorDetail(rooms, news);
  expect([...groups.keys()]).toEqual([2, 4, 3, 1]);
  expect(tutors(groups.get(2))).toEqual([21, 22]);
});

test('the second room that a tutor closed goes back into its group, once for a request and for a tutor', () => {
  const first = [room(1, 11, 101), room(1, 12, 201), room(1, 13, 101), room(1, 14, 101, OLD)];
  const others = [room(2, 21, 102), room(2, 12, 101), room(3, 31, 1, { CaseType: 4 })];
  const { groups, closed, hasClosedUnread } = classifyTutorDetail([...first, ...others], [unread(2, 21, 1)]);
  // Room 12 is the repeat that returns to its group. Room 13 is dropped because request 1 already
  // has one, and the second room of tutor 12 because that tutor has.
  expect([...groups.values()].map(tutors)).toEqual([[12]]);
  expect(tutors(closed)).toEqual([11, 14, 21]);
  expect(hasClosedUnread).toBe(true);
});

test('the closed page lists every closed room, those with cancelled lessons first', () => {
  const rooms = [room(1, 11, 201), room(1, 12, 201), room(2, 21, 202), room(2, 22, 121), room(3, 31, 99)];
  expect(tutors(closedRooms(rooms))).toEqual([22, 11, 12, 21]);
});
