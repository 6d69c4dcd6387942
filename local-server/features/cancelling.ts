/*
 * Ends a case between a tutor and a student, from either side. The tutor can back out only while
 * the two are still arranging. The student can cancel any live room, and for a matched one the
 * last term is settled before the room closes. If the room isn't live any more, the student's
 * request is taken as a complaint instead.
 */
import { CaseStatus, type RejectReason } from '@/net/records';
import { HOUR } from '@/tools/durations';
import { REFUND_BY_STAFF, REPEATED, WRONG_STATE } from '../codes';
import { type Fields, numberOf, textsOf } from '../fields';
import { demand, done, forStudent, forTutor, type Handler, refused } from '../handlers';
import { addBox, notify } from '../model/boxes';
import { ownRoom } from '../model/lookup';
import { isArranging, isCourse, isLive, type Room, TransactionStatus } from '../model/records';
import { closeRoom, leaveRoom } from '../model/rooms';
import { lessonsTaken, settleEarly } from '../model/settlement';
import { countRefusal } from '../model/standing';
import type { World } from '../world';

const TIME_TO_COMPLAIN = 72 * HOUR;

export const reasonIn = (sent: unknown): RejectReason =>
  Array.isArray(sent) ? textsOf(sent) : String(sent ?? '');

const tutorRejectCase = forTutor((tutor, fields, { world }) => {
  const room = ownRoom(world, tutor, fields);
  // Checked before the general state, so that a second cancelling gets `REPEATED` and not
  // `WRONG_STATE`.
  demand(room.Status !== CaseStatus.cancelledByTutor, REPEATED);
  demand(isArranging(room), WRONG_STATE);
  leaveRoom(world, room, CaseStatus.cancelledByTutor, reasonIn(fields.RejectReason));
  if (fields.isTutorRejectCount) countRefusal(tutor);
  return done();
});

const complain = (room: Room, { HasComplain }: Fields): void => {
  // A complaint is accepted once. A request without `HasComplain` can't succeed here: it gets
  // `REPEATED` if the student had cancelled before, and `WRONG_STATE` otherwise.
  demand(HasComplain ? !room.HasComplain : room.Status !== CaseStatus.cancelledByStudent, REPEATED);
  const closed = room.RejectTimeStudent ?? room.RejectTimeTutor ?? room.RejectTimeSystem ?? Date.now();
  demand(HasComplain && Date.now() - closed <= TIME_TO_COMPLAIN, WRONG_STATE);
  room.HasComplain = true;
};

/**
 * Settles the last term by the student's count of the lessons taken. Returns true if the tutor has signed more of them:
 * then staff check the refund first.
 */
const endLessons = (world: World, room: Room, { LessonCompleted }: Fields): boolean => {
  const term = room.terms.at(-1);
  if (!term) return false;
  const counted = lessonsTaken(room, term);
  // If the student sends no count, the lessons counted by `lessonsTaken` apply.
  const taken = numberOf(LessonCompleted) ?? counted;
  demand(Number.isInteger(taken) && taken >= 0 && taken <= term.lessons, WRONG_STATE);
  const { Price, HourPerLesson } = room;
  if (term.TransactionID)
    addBox(world, room, 'LessonAbort', { LessonCompleted: taken, Price, HourPerLesson });
  if (term.isSettled) return false;
  // In a course with 8 lessons in the term and 4 counted, a student who reports 3 makes the
  // settlement wait for staff. With 4 or 5 it is done at once.
  const isChecked = isCourse(room) && taken < counted;
  settleEarly(world, room, term, taken, isChecked ? TransactionStatus.waiting : TransactionStatus.done);
  return isChecked;
};

const studentRejectCase = forStudent((student, fields, { world }) => {
  const room = ownRoom(world, student, fields);
  if (!isLive(room)) {
    complain(room, fields);
    return done();
  }
  // Must come before `closeRoom`, which is given the new status, while this line depends on the
  // old one.
  const isChecked = room.Status === CaseStatus.matched && endLessons(world, room, fields);
  closeRoom(world, room, CaseStatus.cancelledByStudent, reasonIn(fields.RejectReason));
  notify(world, room, '學生已取消個案。', student);
  room.HasComplain ||= Boolean(fields.HasComplain);
  return isChecked ? refused(REFUND_BY_STAFF) : done();
});

export const cancellingHandlers: Record<string, Handler> = {
  'case/tutorRejectCase': tutorRejectCase,
  'case/studentRejectCase': studentRejectCase,
};
