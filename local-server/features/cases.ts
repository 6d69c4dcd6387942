/*
 * Handles the life of a posted case up to the point where student and tutor talk: the student
 * posts, invites, chooses or deletes, and the tutor applies, unlocks or withdraws. The handlers
 * share one state in the world: a case record holds an entry for a tutor in `TutorIDList`, and a
 * chatroom may exist beside it for the same pair. The handlers run their `demand` checks before
 * they write, so a refused request leaves that state as it was. `caseHandlers` maps service names
 * to them, and `tutorReply` only forwards to two of the others.
 */
import { CaseType } from '@/data/caseKinds';
import {
  ApplicationType,
  type CaseRecord,
  CaseStatus,
  OpenChatMethod,
  PostedCaseStatus,
} from '@/net/records';
import { HOUR } from '@/tools/durations';
import { BAD_APPLICATION, BANNED, DEPOSIT_NEEDED, NO_SUCH_TUTOR, REPEATED, WRONG_STATE } from '../codes';
import { idsOf, positiveOf, recordOf, textsOf } from '../fields';
import { demand, done, forCaller, forStudent, forTutor, type Handler, refused } from '../handlers';
import { addEntry, callTutor, hasCover, postCase, showApplication } from '../model/cases';
import { caseOf, entryOf, findRoom, ownCase, ownRoom, roomsOfCase, tutorOf } from '../model/lookup';
import { isArranging, isLive } from '../model/records';
import { applyDiscountOf, leaveRoom, openRoom, setCaseStatus, setEntryType, unlock } from '../model/rooms';
import { countRefusal } from '../model/standing';
import type { Account } from '../seeds/accounts';
import { stamp, type World } from '../world';
import { reasonIn } from './cancelling';

const demandOpen = (record: CaseRecord): void => demand(record.Status === PostedCaseStatus.open, WRONG_STATE);

/**
 * Looks up the tutors before the caller stores a case or an entry, so a lookup that refuses the
 * request leaves nothing half written.
 */
const invitedAmong = (world: World, ids: unknown): Account[] => idsOf(ids).map((ID) => tutorOf(world, ID));

const createCase = forStudent((student, fields, { world }) => {
  // A missing price counts as 0 and passes. Text that isn't a number becomes NaN, which is not >=
  // 0, so it is refused along with negative prices.
  demand(textsOf(fields.Subject).length > 0 && Number(fields.Price ?? 0) >= 0, WRONG_STATE);
  const invited = invitedAmong(world, fields.TutorIDList);
  const record = postCase(world, student, fields);
  for (const { ID } of invited)
    callTutor(world, record, addEntry(world, record, { TID: ID, isTutorApply: false }));
  return done({ ID: record.ID });
});

const addTutorIDList = forStudent((student, { CID, TID, Price }, { world }) => {
  const record = ownCase(world, student, CID);
  // A single ID that already has an entry refuses the whole list, so tutors are never invited in
  // part.
  demand(!idsOf(TID).some((ID) => entryOf(record, ID)), REPEATED);
  const invited = invitedAmong(world, TID);
  demand(invited.length > 0, NO_SUCH_TUTOR);
  demandOpen(record);
  for (const { ID } of invited)
    callTutor(
      world,
      record,
      addEntry(world, record, { TID: ID, isTutorApply: false, NewPrice: positiveOf(Price) }),
    );
  return done();
});

const studentDeleteCase = forStudent((student, { CID }, { world }) => {
  const record = ownCase(world, student, CID);
  // Must come before `demandOpen`, which would answer `WRONG_STATE` for a case that is deleted
  // already.
  demand(record.Status !== PostedCaseStatus.deleted, REPEATED);
  demandOpen(record);
  demand(!roomsOfCase(world, CID).some(isLive), WRONG_STATE);
  setCaseStatus(world, record, PostedCaseStatus.deleted);
  return done();
});

/** How long an application stays hidden from the student if the tutor has neither a card nor a deposit. */
const HELD_BACK = 8 * HOUR;

/**
 * Shared by `tutorApply` and `tutor/getTutorOpenChatStatus`, so what the client is told about a
 * case follows the same rule as the application itself.
 */
const mayOpenChat = (record: CaseRecord): boolean =>
  record.Status === PostedCaseStatus.open && record.CaseType !== CaseType.manual;

const demandNoBan = ({ BanInfo }: Account): void => demand(!BanInfo?.Banned, BANNED, BanInfo?.releaseTime);

const tutorApply = forTutor((tutor, { CID, Reply, IsTutorOpenChat }, { world }) => {
  const record = caseOf(world, CID);
  const passes = tutor.profile.SignInInfo?.tevrinPass ?? 0;
  const earlier = entryOf(record, tutor.ID);
  const room = findRoom(world, CID, tutor.ID);
  // An entry made by an invitation has `isTutorApply: false`, and a withdrawn one has the type
  // `refusedByTutor`. Neither counts as an application, so both tutors may go on.
  const hasApplied = earlier?.isTutorApply && earlier.Type !== ApplicationType.refusedByTutor;
  demand(!hasApplied && !room?.terms.length, REPEATED);
  demandOpen(record);
  demandNoBan(tutor);
  if (IsTutorOpenChat) {
    // `passes` was read at the start and is spent further down, once no check can refuse the
    // request any more.
    demand(mayOpenChat(record) && passes > 0, BAD_APPLICATION);
    demand(hasCover(world, tutor, record), DEPOSIT_NEEDED);
  }
  const application = {
    isTutorApply: true,
    ApplyDate: stamp(world),
    Reply: { ...recordOf(Reply), RequestSalary: positiveOf(recordOf(Reply).RequestSalary) },
  };
  // An invitation keeps its chatroom. A tutor who has withdrawn can apply again.
  const invitation = room && isLive(room) ? room : undefined;
  // Without a live room the old entry is dropped and a new one added, so the tutor doesn't stand
  // in the list twice. If there was no earlier entry, the filter removes nothing.
  if (!invitation) record.TutorIDList = record.TutorIDList.filter((entry) => entry !== earlier);
  // An invited tutor's entry is changed in place and keeps the members that the application
  // doesn't name, such as its `Type`.
  const entry =
    invitation && earlier
      ? Object.assign(earlier, application)
      : addEntry(world, record, { TID: tutor.ID, ...application });
  // Has to follow the assignment above, because the discount is worked out from an entry that
  // already carries `ApplyDate` and `Reply`.
  if (invitation)
    Object.assign(invitation, { isTutorApply: true, ApplyDiscount: applyDiscountOf(record, entry) });
  if (IsTutorOpenChat) {
    // With 3 passes the tutor has 2 afterwards. The check above guarantees at least 1, so the
    // count can't fall below 0.
    tutor.profile.SignInInfo = { ...tutor.profile.SignInInfo, tevrinPass: passes - 1 };
    unlock(world, invitation ?? openRoom(world, record, entry));
  }
  // With cover the student sees the application at once. Otherwise an application made at 10:00
  // gets a `DelayTime` of 18:00.
  if (hasCover(world, tutor, record)) showApplication(world, record, entry);
  else entry.DelayTime = stamp(world) + HELD_BACK;
  return done();
});

const CHOOSABLE: number[] = [
  ApplicationType.applied,
  ApplicationType.accepted,
  ApplicationType.otherTutorChosen,
];

/** The applicant, if the student can still decide. `outcome` is the `Type` that the decision sets. */
const applicantOf = (record: CaseRecord, TID: unknown, outcome: number) => {
  const entry = entryOf(record, TID);
  // A missing entry passes this check, since `undefined` differs from the outcome, and is refused
  // two lines below as `BAD_APPLICATION`. A decision that was already made is reported as
  // `REPEATED` first.
  demand(entry?.Type !== outcome, REPEATED);
  demandOpen(record);
  demand(entry && CHOOSABLE.includes(entry.Type), BAD_APPLICATION);
  return entry;
};

const caseMatch = forStudent((student, { CID, TID }, { world }) => {
  const record = ownCase(world, student, CID);
  const entry = applicantOf(record, TID, ApplicationType.chatting);
  callTutor(world, record, entry);
  return done();
});

const studentRejectTutor = forStudent((student, { CID, TID }, { world }) => {
  const entry = applicantOf(ownCase(world, student, CID), TID, ApplicationType.hiddenByStudent);
  setEntryType(world, entry, ApplicationType.hiddenByStudent);
  return done();
});

const tutorUnlockMatchCase = forTutor((tutor, fields, { world }) => {
  const room = ownRoom(world, tutor, fields);
  demand(isLive(room), WRONG_STATE);
  demand(room.isTutorSideLocked, REPEATED);
  demandNoBan(tutor);
  demand(hasCover(world, tutor, room), DEPOSIT_NEEDED);
  unlock(world, room);
  return done();
});

const WITHDRAWABLE: number[] = [ApplicationType.applied, ApplicationType.accepted];

const withdrawApplication = forTutor((tutor, fields, { world }) => {
  const record = caseOf(world, fields.CID);
  const entry = entryOf(record, tutor.ID);
  // Rooms that are no longer live are passed over, so an old chatroom doesn't decide how a later
  // application is withdrawn.
  const room = roomsOfCase(world, fields.CID).find((other) => other.TID === tutor.ID && isLive(other));
  demand(entry, BAD_APPLICATION);
  demand(entry.Type !== ApplicationType.refusedByTutor, REPEATED);
  // With a live room the tutor may withdraw only while their side is still locked and the terms
  // are being arranged; once unlocked, this way is closed. Without a room the type of the entry
  // decides.
  demand(room ? room.isTutorSideLocked && isArranging(room) : WITHDRAWABLE.includes(entry.Type), WRONG_STATE);
  entry.RejectReason = reasonIn(fields.RejectReasonText || fields.RejectReason);
  if (room) leaveRoom(world, room, CaseStatus.deletedByTutor, entry.RejectReason);
  else setEntryType(world, entry, ApplicationType.refusedByTutor);
  // Counted only if the client asks for it and the case is still open.
  if (fields.isTutorRejectCount && record.Status === PostedCaseStatus.open) countRefusal(tutor);
  return done();
});

/**
 * `Type` in the request picks the handler. Both receive the untouched request and make their own
 * checks on the caller.
 */
const tutorReply: Handler = (fields, context) => {
  if (fields.Type === ApplicationType.accepted) return tutorUnlockMatchCase(fields, context);
  return fields.Type === ApplicationType.refusedByTutor
    ? withdrawApplication(fields, context)
    : refused(WRONG_STATE);
};

/** Posting cases, applying and inviting. The daily limits aren't counted here; tests set them through `/control`. */
export const caseHandlers: Record<string, Handler> = {
  'case/createCase': createCase,
  'case/getCanCreateCase': forCaller(() => done()),
  'case/getCanCreateChatroom': forStudent((student, { CID }, { world }) => {
    // The case is optional here; ownership is checked only if one is named.
    if (CID) ownCase(world, student, CID);
    return done();
  }),
  'case/studentDeleteCase': studentDeleteCase,
  'case/addTutorIDList': addTutorIDList,
  'case/tutorApply': tutorApply,
  'case/tutorReply': tutorReply,
  'case/caseMatch': caseMatch,
  'case/studentRejectTutor': studentRejectTutor,
  'case/tutorUnlockMatchCase': tutorUnlockMatchCase,
  'tutor/getTutorOpenChatStatus': forTutor(({ profile }, { CID }, { world }) => ({
    resCode:
      mayOpenChat(caseOf(world, CID)) && profile.SignInInfo?.tevrinPass
        ? OpenChatMethod.pass
        : OpenChatMethod.none,
    resMsg: '',
  })),
};
