/*
 * Stores and serves the messages of a chatroom and hands out phone numbers once lessons are
 * agreed. Each handler but `unreadMsg` first gets the room through `ownRoom`, which ties the
 * request to the caller. Messages live in `room.messages` in the order they were sent, and two
 * time stamps on the room, one per side, say how far each has read. `updateLastSeenMsg` moves the
 * caller's stamp, and `unreadMsg` counts against it.
 */
import { ChargeStatus, type ChatHistoryRecord, type ContactRow, type UnreadMsgEntry } from '@/net/records';
import { NOT_YOU, WRONG_STATE } from '../codes';
import { type Fields, listOf, membersOf, pageOf, recordOf, textOf } from '../fields';
import { demand, done, forCaller, forStudent, forTutor, type Handler } from '../handlers';
import { isTutor, ownRoom, roomsOfUser, withOwnCoupon } from '../model/lookup';
import { isLive, isTeaching, type Room } from '../model/records';
import type { Account } from '../seeds/accounts';
import { lastLoginOf, push, stamp, userOf, type World } from '../world';

const CONTENTS = ['Message', 'Image', 'Audio', 'PDF'];

/**
 * Names the stamp of the user's own side. Writing and counting both go through it, so the two
 * can't disagree.
 */
const lastSeenBy = (user: Account) => (isTutor(user) ? 'TutorLastSeen' : 'StudentLastSeen');

const otherParty = (world: World, room: Room, user: Account): Account =>
  userOf(world, isTutor(user) ? room.SID : room.TID);

/**
 * A message may only contain files of its own chatroom on this server. On any other server the owner could see who
 * opens a file, and when.
 */
const isOfRoom = ({ host, files }: World, { ID }: Room, address: unknown): boolean => {
  // With the room ID 7, an address must start with `${host}/objects/chats/7/`, and the rest after
  // `objects/`, such as `chats/7/a.jpg`, must be a key in `files`.
  const folder = `${host}/objects/`;
  const name = textOf(address).slice(folder.length);
  return textOf(address).startsWith(`${folder}chats/${ID}/`) && files.has(name);
};

/**
 * Images are sent as plain addresses, while audio and PDF entries are records with the address in
 * `url`.
 */
const filesIn = ({ Image, Audio, PDF }: Fields): unknown[] => [
  ...listOf(Image),
  ...listOf(Audio).map((sent) => recordOf(sent).url),
  ...listOf(PDF).map((sent) => recordOf(sent).url),
];

const addChatMessage = forCaller((user, fields, { world }) => {
  const room = ownRoom(world, user, fields);
  const content = membersOf(fields, CONTENTS);
  // Only tutors can be locked out; a student may write while the tutor's side is still locked.
  const isLockedOut = isTutor(user) && (room.isTutorSideLocked || room.ChargeStatus === ChargeStatus.failed);
  demand(isLive(room) && !isLockedOut && Object.values(content).some(Boolean), WRONG_STATE);
  demand(
    filesIn(content).every((address) => isOfRoom(world, room, address)),
    WRONG_STATE,
  );
  const message = {
    ...content,
    SenderID: user.ID,
    isHideMsg: false,
    LayoutStyle: 0,
    LastUpdate: stamp(world),
  };
  // The sender's own copy is stored here, and only the other party gets a push, with the room's
  // IDs added.
  room.messages.push(message);
  push(world, otherParty(world, room, user), 'chatMessage', {
    CID: room.ID,
    SID: room.SID,
    TID: room.TID,
    ...message,
  });
  return done();
});

/** The history of a chatroom; an empty list until something stands in it. */
const getChatMessage = forCaller((user, fields, { world }) => {
  const room = ownRoom(world, user, fields);
  if (room.messages.length === 0 && room.boxes.length === 0) return done([]);
  const history: ChatHistoryRecord = {
    MessageDetail: room.messages,
    SystemMessage: room.boxes.map((box) => withOwnCoupon(box, user)),
    StudentLastSeen: room.StudentLastSeen,
    TutorLastSeen: room.TutorLastSeen,
    LastLogin: lastLoginOf(world, otherParty(world, room, user)),
  };
  return done([history]);
});

const updateLastSeenMsg = forCaller((user, fields, { world }) => {
  ownRoom(world, user, fields)[lastSeenBy(user)] = stamp(world);
  return done();
});

/**
 * A side that has never looked counts from 0, so everything from the other party is unread. Seen
 * at 200, with messages from the other party at 150, 200 and 250, gives 1, because the comparison
 * is strict.
 */
const unreadIn = (room: Room, user: Account): number =>
  room.messages.filter(
    ({ SenderID, LastUpdate }) => SenderID !== user.ID && LastUpdate > (room[lastSeenBy(user)] ?? 0),
  ).length;

/** All chatrooms with messages, the latest first. */
const unreadMsg = forCaller((user, _fields, { world }) => {
  const rooms = roomsOfUser(world, user).filter(({ messages }) => messages.length > 0);
  const entries = pageOf(rooms, ({ messages }) => messages.at(-1)?.LastUpdate ?? 0).map(
    (room): UnreadMsgEntry => ({
      ID: room.ID,
      SID: room.SID,
      TID: room.TID,
      numOfUnreadMsg: unreadIn(room, user),
      TutorLastSeenTime: room.TutorLastSeen,
      lastMsg: room.messages.slice(-1),
    }),
  );
  // The sum covers the entries of this answer and is put on the first one only: counts of 2, 0 and
  // 3 give the first entry a total of 5. An empty answer carries no total.
  const totalUnreadMsg = entries.reduce((sum, { numOfUnreadMsg }) => sum + numOfUnreadMsg, 0);
  return done(entries.map((entry, index) => (index === 0 ? { ...entry, totalUnreadMsg } : entry)));
});

const contactFor = (forSide: typeof forTutor) =>
  forSide((user, fields, { world }) => {
    const room = ownRoom(world, user, fields);
    // Phone numbers stay closed to both sides until the room has reached teaching.
    demand(isTeaching(room), NOT_YOU);
    const { ID, Phone } = otherParty(world, room, user);
    return done([{ ID, Phone }] satisfies ContactRow[]);
  });

export const chatHandlers: Record<string, Handler> = {
  'chat/addChatMessage': addChatMessage,
  'chat/getChatMessage': getChatMessage,
  'chat/updateLastSeenMsg': updateLastSeenMsg,
  'chat/unreadMsg': unreadMsg,
  'account/getTutorContact': contactFor(forStudent),
  'account/getStudentContact': contactFor(forTutor),
};
