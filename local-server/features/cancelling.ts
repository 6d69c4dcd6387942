import { CaseType } from '@/data/caseKinds';
import { CaseStatus, type RejectReason } from '@/net/records';
import { HOUR } from '@/tools/durations';
import { REFUND_BY_STAFF, REPEATED, WRONG_STATE } from '../codes';
import { type Fields, numberOf, textsOf } from '../fields';
import { demand, done, forStudent, forTutor, type Handler, refused } from '../handlers';
import { lapseRenewal } from '../model/agreements';
import { addBox, notify } from '../model/boxes';
import { ownRoom } from '../model/lookup';
import { isArranging, isCourse, isLive, isTeaching, type Room } from '../model/records';
import { closeRoom, leaveRoom } from '../model/rooms';
import { lessonsTaken, reopenTerm, settleEarly, tellOfDispute } from '../model/settlement';
import { countRefusal } from '../model/standing';
import { userOf, type World } from '../world';

const TIME_TO_COMPLAIN = 72 * HOUR;

export const reasonIn = (sent: unknown): RejectReason =>
  Array.isArray(sent) ? textsOf(sent) : String(sent ?? '');

const tutorRejectCase = forTutor((tutor, fields, { world }) => {
  const room = ownRoom(world, tutor, fields);
  demand(room.Status !== CaseStatus.cancelledByTutor, REPEATED);
  demand(isArranging(room), WRONG_STATE);
  if (isTeaching(room)) {
    lapseRenewal(world, room, '導師未能續課，本期課堂維持不變。');
    return done();
  }
  leaveRoom(world, room, CaseStatus.cancelledByTutor, reasonIn(fields.RejectReason));
  if (fields.isTutorRejectCount) countRefusal(tutor);
  return done();
});

/**
 * An ordinary case can't be cancelled once its first lesson has begun: from then on student and tutor settle
 * things themselves.
 */
const mayCancel = (room: Room): boolean =>
  isLive(room) &&
  !(
    room.CaseType === CaseType.ordinary &&
    room.Status === CaseStatus.matched &&
    (room.FirstLessonTime ?? 0) < Date.now()
  );

const complain = (room: Room, { HasComplain }: Fields): void => {
  demand(HasComplain ? !room.HasComplain : room.Status !== CaseStatus.cancelledByStudent, REPEATED);
  const closed = room.RejectTimeStudent ?? room.RejectTimeTutor ?? room.RejectTimeSystem ?? Date.now();
  demand(HasComplain && Date.now() - closed <= TIME_TO_COMPLAIN, WRONG_STATE);
  room.HasComplain = true;
};

/** Settles the current term by the student's count. Returns true if staff must decide about some lessons. */
const abortLessons = (world: World, room: Room, { LessonCompleted }: Fields): boolean => {
  const term = room.terms.at(-1);
  if (!term) return false;
  const counted = lessonsTaken(room, term);
  const taken = numberOf(LessonCompleted) ?? counted;
  demand(Number.isInteger(taken) && taken >= 0 && taken <= term.lessons, WRONG_STATE);
  const { Price, HourPerLesson } = room;
  if (term.TransactionID)
    addBox(world, room, 'LessonAbort', { LessonCompleted: taken, Price, HourPerLesson });
  const isDisputed = isCourse(room) && taken < counted;
  if (!term.isSettled || (isDisputed && reopenTerm(world, term)))
    return settleEarly(world, room, term, taken);
  if (isDisputed) tellOfDispute(world, room, taken, counted);
  return isDisputed;
};

/** Closes a chatroom at the student's wish. Returns true if staff must decide about some lessons. */
export const cancelByStudent = (world: World, room: Room, RejectReason: RejectReason): boolean => {
  const isDisputed = closeRoom(world, room, CaseStatus.cancelledByStudent, RejectReason);
  notify(world, room, '學生已取消個案。', userOf(world, room.SID));
  return isDisputed;
};

const studentRejectCase = forStudent((student, fields, { world }) => {
  const room = ownRoom(world, student, fields);
  if (!mayCancel(room)) {
    complain(room, fields);
    return done();
  }
  const isTermDisputed = room.Status === CaseStatus.matched && abortLessons(world, room, fields);
  const isDisputed = cancelByStudent(world, room, reasonIn(fields.RejectReason)) || isTermDisputed;
  room.HasComplain ||= Boolean(fields.HasComplain);
  return isDisputed ? refused(REFUND_BY_STAFF) : done();
});

export const cancellingHandlers: Record<string, Handler> = {
  'case/tutorRejectCase': tutorRejectCase,
  'case/studentRejectCase': studentRejectCase,
};
