/*
 * Finds accounts, cases and chatrooms by the ids in a request, and cuts records down to what a
 * reader gets to see. Case and room ids go through `Number`, so "7" finds case 7, while text that
 * isn't a number becomes NaN and equals no id. Some lookups return undefined when nothing fits;
 * others refuse through `demand`, so their callers can use the result unchecked. Trimming leaves
 * the stored records unchanged.
 */
import type { CaseRecord, MatchCaseRecord, TutorApplicationEntry } from '@/net/records';
import { NO_SUCH_CASE, NO_SUCH_TUTOR, NOT_YOU } from '../codes';
import type { Fields } from '../fields';
import { demand } from '../handlers';
import type { Account } from '../seeds/accounts';
import { accountOf, type World } from '../world';
import { isTeaching, lessonEnd, lessonsOfTerms, type Room } from './records';

export const isTutor = (user: Account): boolean => user.Type === 'TUTOR';

/**
 * A deleted tutor is refused with the same code as an unknown one.
 */
export const tutorOf = (world: World, TID: unknown): Account => {
  const tutor = accountOf(world, TID, 'TUTOR');
  demand(tutor && !tutor.DeletedAt, NO_SUCH_TUTOR);
  return tutor;
};

export const caseOf = (world: World, CID: unknown): CaseRecord => {
  const found = world.cases.find(({ ID }) => ID === Number(CID));
  demand(found, NO_SUCH_CASE);
  return found;
};

/**
 * An unknown case is refused by `caseOf` first, so `NOT_YOU` means that the case exists but
 * belongs to another student.
 */
export const ownCase = (world: World, student: Account, CID: unknown): CaseRecord => {
  const found = caseOf(world, CID);
  demand(found.SID === student.ID, NOT_YOU);
  return found;
};

export const entryOf = ({ TutorIDList }: CaseRecord, TID: unknown): TutorApplicationEntry | undefined =>
  TutorIDList.find((entry) => entry.TID === Number(TID));

/**
 * A case can have several chatrooms, one for each tutor, so a single room is found only by case
 * and tutor together.
 */
export const roomsOfCase = (world: World, CID: unknown): Room[] =>
  world.rooms.filter(({ ID }) => ID === Number(CID));

export const roomsOfUser = (world: World, { ID }: Account): Room[] =>
  world.rooms.filter(({ SID, TID }) => SID === ID || TID === ID);

export const findRoom = (world: World, CID: unknown, TID: unknown): Room | undefined =>
  world.rooms.find((room) => room.ID === Number(CID) && room.TID === Number(TID));

/** When a tutor teaches, by the matches that are running. */
export const matchedLessonsOf = (world: World, TID: unknown): { Time: number; EndTime: number }[] =>
  world.rooms
    .filter((room) => room.TID === Number(TID) && isTeaching(room))
    .flatMap((room) =>
      lessonsOfTerms(room).map((lesson) => ({ Time: lesson.Time, EndTime: lessonEnd(room, lesson) })),
    );

export const roomOf = (world: World, CID: unknown, TID: unknown): Room => {
  const room = findRoom(world, CID, TID);
  demand(room, NO_SUCH_CASE);
  return room;
};

/** The chatroom that a request names. The caller must be its student or tutor; a student must send the tutor's id. */
export const ownRoom = (world: World, user: Account, { CID, TID }: Fields): Room => {
  // Tutor 12 may leave out `TID`, which then becomes 12, but is refused when sending 13. For a
  // student the id says nothing about ownership, so the case's `SID` is compared instead, and
  // `roomOf` then refuses a tutor without a room.
  const tutorId = Number(TID ?? user.ID);
  const { SID } = caseOf(world, CID);
  demand((isTutor(user) ? tutorId : SID) === user.ID, NOT_YOU);
  return roomOf(world, CID, tutorId);
};

/** A case as anybody may see it: without the student's address, and without the tutors who applied. */
export const publicCase = ({ DetailAddress: _street, AddressCoordinate: _place, ...record }: CaseRecord) => ({
  ...record,
  TutorIDList: [],
});

/**
 * The tutor sees their own application but not who else applied. Unlike `publicCase`, this keeps
 * the address fields.
 */
export const caseForTutor = (record: CaseRecord, TID: number): CaseRecord => ({
  ...record,
  TutorIDList: record.TutorIDList.filter((entry) => entry.TID === TID),
});

/** Removes the coupon for anybody but the tutor. */
export const withOwnCoupon = <Holder extends { CouponDetail?: unknown }>(
  record: Holder,
  reader: Account,
): Holder => (isTutor(reader) ? record : { ...record, CouponDetail: undefined });

/**
 * Messages, boxes and terms are taken out, so a field added to `Room` is sent to both parties
 * unless it is listed here too.
 */
export const roomRecord = (room: Room, reader: Account): MatchCaseRecord => {
  const { messages: _messages, boxes: _boxes, terms: _terms, ...record } = room;
  return withOwnCoupon(record, reader);
};
