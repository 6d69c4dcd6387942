/*
 * Answers what both roles ask about cases, chatrooms and applications. A typical handler picks the
 * records that belong to the caller or fit the search, cuts a page from them, and shapes each
 * record for its reader. How much of a case is shown depends on the reader's role and relation to
 * it: the public form, the form for a tutor, or the full record for its owner. The only thing
 * written here is `world.unseen`, the list of applicants the student hasn't looked at.
 */
import {
  ApplicationType,
  type AppliedCase,
  type CaseRecord,
  ChargeStatus,
  PostedCaseStatus,
} from '@/net/records';
import {
  asAsked,
  type Fields,
  idsOf,
  isGiven,
  listOf,
  numberOf,
  pageOf,
  positiveOf,
  recordOf,
  textsOf,
} from '../fields';
import { done, forCaller, forStudent, forTutor, type Handler, readerOf } from '../handlers';
import {
  caseForTutor,
  caseOf,
  entryOf,
  findRoom,
  isTutor,
  matchedLessonsOf,
  ownCase,
  ownRoom,
  publicCase,
  roomRecord,
  roomsOfCase,
  roomsOfUser,
} from '../model/lookup';
import { isArranging, isLive, isTeaching, type Room } from '../model/records';
import type { Account } from '../seeds/accounts';
import type { World } from '../world';

const APPLICATIONS_A_PAGE = 20;

/** The highest value of the price filter. It means "no limit". */
const ANY_PRICE = 1000;

/** True if one of the values is wanted, or if nothing is wanted in particular. */
const isAmong = (wanted: unknown, values: unknown): boolean =>
  textsOf(wanted).length === 0 || textsOf(values).some((value) => textsOf(wanted).includes(value));

/**
 * A fixed price becomes a range with one value, so the search can treat both kinds alike.
 */
const priceRangeOf = ({ ChargeMode, PriceRange, Price }: CaseRecord): number[] =>
  ChargeMode === 'flexible' && PriceRange.length > 0 ? PriceRange : [Price];

/**
 * Every filter must fit. For the price it is enough that the ranges overlap: a flexible case from
 * 200 to 300 is found by a search from 250 to 400, since 300 >= 250 and 200 <= 400. A case without
 * an `ExamType` counts as `local`.
 */
const fitsSearch = (record: CaseRecord, search: Fields): boolean => {
  const highest = positiveOf(search.expected_salary_end) ?? ANY_PRICE;
  return (
    isAmong(search.Subject, record.Subject) &&
    isAmong(search.Subject_Other || [], record.Subject_Other) &&
    isAmong(search.Level, record.Level) &&
    isAmong(search.Address, record.Address) &&
    isAmong(search.ExamType || [], record.ExamType || 'local') &&
    isAmong(search.CaseType, record.CaseType) &&
    isAmong(search.tutorialMode, record.TutorialMode1) &&
    Math.max(...priceRangeOf(record)) >= (numberOf(search.expected_salary_start) ?? 0) &&
    (highest >= ANY_PRICE || Math.min(...priceRangeOf(record)) <= highest) &&
    record.LastUpdate >= (numberOf(search.endTime) ?? 0)
  );
};

const DIRECTIONS: Record<string, number> = { ASC: 1, DESC: -1 };

/**
 * The next page begins after the `LastUpdate` of the last row. If the list is sorted by price, it begins after the
 * case of that row.
 */
const getTutorCaseList: Handler = (search, context) => {
  const { world } = context;
  const reader = readerOf(context);
  const byPrice = listOf(search.sorter)
    .map(recordOf)
    .find(({ id }) => id === 'Price');
  // 0 means that the list isn't sorted by price, as when `order` is missing or unknown. It is then
  // paged by `LastUpdate`.
  const direction = DIRECTIONS[String(byPrice?.order)] ?? 0;
  // At equal prices the first term is 0, and the case updated last comes first. Paging needs this
  // second key, because it must know which of two equally priced cases comes after the other.
  const order = (one: CaseRecord, other: CaseRecord) =>
    direction * (one.Price - other.Price) || other.LastUpdate - one.LastUpdate;
  const found = world.cases.filter(
    (record) =>
      record.Status === PostedCaseStatus.open && !entryOf(record, reader?.ID) && fitsSearch(record, search),
  );
  // Looked up among all cases and not in `found`, so paging continues even if that row has
  // meanwhile been closed or applied for.
  const last = world.cases.find(({ LastUpdate }) => LastUpdate === search.startTime);
  // Keeps only what sorts after the last row. Ascending from a row at 200, a case at 250 gives -50
  // and stays, while one at 150 gives 50 and is dropped. `filter` makes a new array, so `sort`
  // doesn't reorder the world's cases.
  const rest = direction
    ? found.filter((record) => !last || order(last, record) < 0).sort(order)
    : pageOf(found, ({ LastUpdate }) => LastUpdate, search.startTime);
  const page = rest.slice(0, positiveOf(search.recordSize)).map(publicCase);
  // Only the first row carries the total, which counts all matches and not just the rest from this
  // page on. An empty page therefore has no total.
  return done(page.map((row, index) => (index === 0 ? { ...row, TotalCount: found.length } : row)));
};

/** Whether a tutor may see the student's address: only for cases to which the tutor can still apply or has applied. */
const isConcerned = (world: World, record: CaseRecord, { ID }: Account): boolean =>
  record.Status === PostedCaseStatus.open || Boolean(findRoom(world, record.ID, ID) ?? entryOf(record, ID));

/**
 * Returns a list so that a case can also be left out: a student who asks for the case of another
 * student gets an empty one, which `flatMap` in `getCase` drops.
 */
const caseAsSeenBy = (world: World, record: CaseRecord, reader?: Account): CaseRecord[] => {
  if (!reader || (isTutor(reader) && !isConcerned(world, record, reader))) return [publicCase(record)];
  if (isTutor(reader)) return [caseForTutor(record, reader.ID)];
  return record.SID === reader.ID ? [record] : [];
};

/** A student's history of payments reads the case. So a matched case has the terms that were agreed on. */
const onAgreedTerms = (world: World, record: CaseRecord, reader?: Account): CaseRecord => {
  // Only the owner gets the agreed terms. They are put on a copy, so the posted case keeps its own
  // price and lesson numbers.
  const room = roomsOfCase(world, record.ID).find(isTeaching);
  if (!room || reader?.ID !== record.SID) return record;
  return { ...record, Price: room.Price, HourPerLesson: room.HourPerLesson, NumOfClass: room.NumOfClass };
};

const getCase: Handler = ({ CID }, context) => {
  const { world } = context;
  // For a list of ids, the answer follows the order of `world.cases` and not that of the request,
  // and ids without a case are skipped.
  const asked = Array.isArray(CID)
    ? world.cases.filter(({ ID }) => idsOf(CID).includes(ID))
    : [caseOf(world, CID)];
  const reader = readerOf(context);
  return done(asked.flatMap((record) => caseAsSeenBy(world, onAgreedTerms(world, record, reader), reader)));
};

const appliedCase = (world: World, record: CaseRecord, TID: number): AppliedCase => {
  // The counts cover the rooms of all tutors on this case. A room counts as chatting or as
  // confirmed, never as both, but a charged one is counted in `chargedNum` in addition.
  const rooms = roomsOfCase(world, record.ID);
  const own = findRoom(world, record.ID, TID);
  return {
    ...caseForTutor(record, TID),
    matched_case: own ? [{ isTutorSideLocked: own.isTutorSideLocked }] : [],
    chattingNum: rooms.filter(isArranging).length,
    confirmedNum: rooms.filter((room) => isLive(room) && !isArranging(room)).length,
    chargedNum: rooms.filter((room) => isLive(room) && room.ChargeStatus === ChargeStatus.charged).length,
  };
};

const getTutorApplicationList = forTutor(({ ID }, { isFullList, MaxTime, Subject }, { world }) => {
  const listed = world.cases.filter((record) => {
    const entry = entryOf(record, ID);
    if (!entry || !isAmong(Subject, record.Subject)) return false;
    // An invitation, which the tutor didn't apply for, is accepted once the tutor's side is
    // unlocked. The comparison with `false` matters: without a room the value is undefined, and
    // the invitation is still open.
    const isAccepted = !entry.isTutorApply && findRoom(world, record.ID, ID)?.isTutorSideLocked === false;
    // Relies on the numeric order of `ApplicationType`: values above `chatting` no longer count as
    // running.
    const isRunning = entry.Type <= ApplicationType.chatting && !isAccepted;
    return isFullList || (isRunning && record.Status !== PostedCaseStatus.deleted);
  });
  // Pages by the time of the tutor's own entry, not by the `LastUpdate` of the case, so `MaxTime`
  // must be such a time too.
  const page = pageOf(listed, (record) => entryOf(record, ID)?.ApplyDate ?? 0, MaxTime, APPLICATIONS_A_PAGE);
  return done(page.map((record) => appliedCase(world, record, ID)));
});

const getStudentCaseList = forStudent((student, fields, { world }) => {
  // Ids that are asked for win over the status: those cases are listed even if they are closed.
  // Without ids, only open cases are listed unless `isFullList` is set.
  const isListed = ({ ID, Status }: CaseRecord) =>
    isGiven(fields.CID)
      ? idsOf(fields.CID).includes(ID)
      : fields.isFullList || Status === PostedCaseStatus.open;
  // `TIDFilter` works the other way round than the other filters: it leaves out the cases in which
  // that tutor already has an entry.
  const listed = world.cases.filter(
    (record) =>
      record.SID === student.ID &&
      isListed(record) &&
      isAmong(fields.Subject, record.Subject) &&
      !entryOf(record, fields.TIDFilter) &&
      record.LastUpdate >= (numberOf(fields.LastUpdateMin) ?? 0),
  );
  const page = pageOf(listed, ({ LastUpdate }) => LastUpdate, undefined, fields.recordSize);
  return done(page.map((record) => asAsked(record, fields.FieldID)));
});

/**
 * Builds the same handler for both roles; the wrapper passed in decides whose request is accepted.
 */
const chatroomList = (forSide: typeof forTutor) =>
  forSide((user, { Subject, FieldID }, { world }) => {
    const rooms = roomsOfUser(world, user).filter((room) => isAmong(Subject, room.Subject));
    return done(
      pageOf(rooms, ({ CreateTime }) => CreateTime).map((room) => asAsked(roomRecord(room, user), FieldID)),
    );
  });

/** One chatroom, or the caller's chatrooms for a list of cases. */
const getMatchCase = forCaller((user, fields, { world }) => {
  // For a list, the search starts from the caller's own rooms, so ids of other cases simply find
  // nothing. `TID` narrows it further if it is given.
  const rooms = Array.isArray(fields.CID)
    ? roomsOfUser(world, user).filter(
        ({ ID, TID }) => idsOf(fields.CID).includes(ID) && isAmong(fields.TID, TID),
      )
    : [ownRoom(world, user, fields)];
  return done(rooms.map((room) => roomRecord(room, user)));
});

/**
 * An invitation waits for an answer as long as the room is live and the tutor's side is locked.
 * Rooms in which the tutor applied are left out, since there the tutor isn't the one who was
 * asked.
 */
const isUnanswered = (room: Room): boolean =>
  isLive(room) && room.isTutorSideLocked === true && !room.isTutorApply;

/** Whether the student sees the applicant in the request, and hasn't looked into their chatroom either. */
const isNewApplicant = (world: World, record: CaseRecord, TID: number): boolean => {
  // The defaults stand in for a missing entry or room. With neither, the delay and the time of the
  // last look don't keep the applicant from being new.
  const { Type = ApplicationType.applied, ApplyDate = 0, DelayTime = -1 } = entryOf(record, TID) ?? {};
  const { StudentLastSeen = 0 } = findRoom(world, record.ID, TID) ?? {};
  // An application from time 500 is new if the student last looked at 400 or at 500, but not if
  // they looked at 600.
  return (
    record.Status === PostedCaseStatus.open &&
    Type <= ApplicationType.chatting &&
    DelayTime < 0 &&
    StudentLastSeen <= ApplyDate
  );
};

/** The cases with new applicants for a student, with unanswered invitations for a tutor. */
const getApplyList = forCaller((user, _fields, { world }) => {
  // The student's list has one element for each new applicant, so a case with two of them appears
  // twice.
  const news = isTutor(user)
    ? roomsOfUser(world, user).filter(isUnanswered)
    : world.unseen
        .map(({ CID, TID }) => ({ record: caseOf(world, CID), TID }))
        .filter(({ record, TID }) => record.SID === user.ID && isNewApplicant(world, record, TID))
        .map(({ record }) => record);
  return done(news.map(({ ID }) => ({ ID })));
});

const updateApplyLastSeen = forStudent((student, { CaseID }, { world }) => {
  const { ID } = ownCase(world, student, CaseID);
  // Clears all applicants of the case at once, not a single one. `ownCase` comes first, so the id
  // is taken from the student's own case.
  world.unseen = world.unseen.filter(({ CID }) => CID !== ID);
  return done();
});

/** The ids of all with whom the caller was ever matched. For a guest the list is empty. */
const everMatched =
  (other: 'SID' | 'TID'): Handler =>
  (_fields, context) => {
    const reader = readerOf(context);
    // A room counts as matched once it has a term, whatever its status is now.
    const rooms = reader ? roomsOfUser(context.world, reader).filter(({ terms }) => terms.length > 0) : [];
    return done(idsOf(rooms.map((room) => room[other])));
  };

/** The times of a tutor's lessons, but not with whom. */
const getTutorMatchedLessonStartEndTime = forCaller((_user, { TID }, { world }) =>
  done([{ LessonTime: matchedLessonsOf(world, TID) }]),
);

export const caseListHandlers: Record<string, Handler> = {
  'case/getCase': getCase,
  'case/getMatchCase': getMatchCase,
  'case/getTutorCaseList': getTutorCaseList,
  'case/getTutorApplicationList': getTutorApplicationList,
  'case/getStudentCaseList': getStudentCaseList,
  'case/getTutorChatroomList': chatroomList(forTutor),
  'case/getStudentChatroomList': chatroomList(forStudent),
  'case/getApplyList': getApplyList,
  'case/updateApplyLastSeen': updateApplyLastSeen,
  'case/getMatchedStudent': everMatched('SID'),
  'case/getMatchedTutor': everMatched('TID'),
  'case/getTutorMatchedLessonStartEndTime': getTutorMatchedLessonStartEndTime,
};
