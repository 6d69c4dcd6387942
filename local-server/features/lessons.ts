/*
 * Handles what happens in a room once a tutor and a student are matched. The handlers that change
 * data fetch the room with ownRoom, run their demand checks and only then write, so a refused
 * request leaves the world as it was. The boxes in the room carry the state of pending steps, and
 * handlers close them as the step is taken. Reading comments needs no room and no caller.
 */
import { CaseType } from '@/data/caseKinds';
import { BoxStatus, CaseStatus, type StudentCommentRecord } from '@/net/records';
import { LESSON_NOT_DUE, REPEATED, WRONG_STATE } from '../codes';
import { membersOf, pageOf } from '../fields';
import { demand, done, forCaller, forStudent, forTutor, type Handler } from '../handlers';
import { addBox, closeBoxes, notify, openBoxes, usualText } from '../model/boxes';
import { addComment } from '../model/comments';
import { inCents } from '../model/ledger';
import { ownRoom } from '../model/lookup';
import { isTeaching, lessonsOfTerm } from '../model/records';
import { setRoomStatus } from '../model/rooms';
import { settle } from '../model/settlement';
import { stamp } from '../world';

/**
 * A missing or unreadable NumOfClass turns into NaN, which isn't in this list, so continueTuition
 * refuses it.
 */
const LESSONS_OF_A_TERM = [4, 10, 16];

/**
 * Signs one lesson for the tutor, found by its time across the terms of the room.
 */
const tutorTakeAttendance = forTutor((tutor, fields, { world }) => {
  const room = ownRoom(world, tutor, fields);
  const LessonTime = Number(fields.LessonTime);
  // The flag set below is read again through a second lessonsOfTerm call, so this relies on
  // getting the room's own lesson objects, not copies.
  const due = room.terms
    .flatMap((term) => lessonsOfTerm(room, term).map((lesson) => ({ term, lesson })))
    .filter(({ lesson }) => lesson.Time === LessonTime && lesson.isShowConfirmation);
  demand(due.length > 0, LESSON_NOT_DUE);
  // Keeps two refusals apart: no lesson due at that time, or one that is due but already signed.
  const unsigned = due.find(({ lesson }) => !lesson.isTutorConfirm);
  demand(unsigned, REPEATED);
  const { term, lesson } = unsigned;
  lesson.isTutorConfirm = true;
  tutor.profile.TotalLessonNum = (tutor.profile.TotalLessonNum ?? 0) + 1;
  const box = openBoxes(room, ['LessonConfirmation']).find((other) => other.LessonTime === LessonTime);
  if (box) box.Status = BoxStatus.done;
  addBox(world, room, 'LessonFinishStudent', { LessonTime });
  // Must follow the signing above, or the last lesson of a term would never complete it. The
  // isSettled check keeps a settled term from being settled twice.
  const isOver = lessonsOfTerm(room, term).every(({ isTutorConfirm }) => isTutorConfirm);
  if (isOver && !term.isSettled) settle(world, room, term);
  notify(world, room, usualText('LessonFinishStudent'), tutor);
  return done();
});

const continueTuition = forCaller((user, fields, { world }) => {
  const room = ownRoom(world, user, fields);
  const NumOfClass = Number(fields.NumOfClass);
  // A room that still counts as teaching but has left the matched status gets REPEATED. The next
  // check would answer WRONG_STATE for it, so this one comes first.
  demand(room.Status === CaseStatus.matched || !isTeaching(room), REPEATED);
  demand(room.Status === CaseStatus.matched && room.CaseType === CaseType.shortTermCourse, WRONG_STATE);
  demand(LESSONS_OF_A_TERM.includes(NumOfClass), WRONG_STATE);
  // The old LessonDateTime is read into the record before the assignment empties it, so the past
  // term's times are kept.
  Object.assign(room, {
    NumOfClass,
    isContinuedCase: true,
    ContinuedCaseCount: (room.ContinuedCaseCount ?? 0) + 1,
    LessonDateTimeRecord: [...(room.LessonDateTimeRecord ?? []), { LessonDateTime: room.LessonDateTime }],
    LessonDateTime: [],
    FirstLessonTime: undefined,
  });
  setRoomStatus(world, room, CaseStatus.talking);
  closeBoxes(room, ['ReissuanceCourse'], BoxStatus.done);
  addBox(world, room, 'TuitionSuc');
  addBox(world, room, 'TuitionSucTutor');
  notify(world, room, `可以安排新一期的 ${NumOfClass} 堂課了，確認時間並付款後才作實。`, user);
  return done();
});

/** Pays the scholarship out. The amount is that in the box, whatever the request says. */
const redeemScholarship = forStudent((student, fields, { world }) => {
  // The search covers the caller's room alone, so the id of a box elsewhere finds nothing and
  // fails the type check.
  const box = ownRoom(world, student, fields).boxes.find(({ _id }) => _id === fields.MsgID);
  demand(box?.Type === 'ScholarshipDistribute', WRONG_STATE);
  demand(box.Status === BoxStatus.open, REPEATED);
  box.Status = BoxStatus.done;
  student.ScholarShip = inCents(student.ScholarShip + (box.scholarship ?? 0));
  return done();
});

const addStudentComment = forStudent((student, fields, { world }) => {
  const room = ownRoom(world, student, fields);
  const Rank = Number(fields.Rank);
  demand(!room.isAddComment, REPEATED);
  // NaN fails both comparisons, so a missing Rank is refused too.
  demand(room.Status === CaseStatus.matched && Rank >= 1 && Rank <= 5, WRONG_STATE);
  room.isAddComment = true;
  // The ids come from the room and the caller, not from the request.
  addComment(world, {
    ...membersOf(fields, ['Nickname', 'Level', 'Subject', 'Rating']),
    ...{ CID: room.ID, TID: room.TID, SID: student.ID },
    Rank,
    Message: String(fields.Message ?? ''),
    LastUpdate: stamp(world),
  });
  return done();
});

/** Removes the student's id from an anonymous comment. */
const publicComment = (comment: StudentCommentRecord) =>
  comment.Nickname ? comment : { ...comment, SID: 0 };

/**
 * Student ids are hidden on copies after paging, so the stored comments keep theirs. A comment
 * without LastUpdate sorts as 0.
 */
const getStudentComment: Handler = ({ TID }, { world }) => {
  const comments = world.comments.filter((comment) => comment.TID === Number(TID));
  return done(pageOf(comments, ({ LastUpdate = 0 }) => LastUpdate).map(publicComment));
};

/** Lessons, renewals, scholarships and comments after a match. */
export const lessonHandlers: Record<string, Handler> = {
  'case/tutorTakeAttendance': tutorTakeAttendance,
  'wallet/continueTuition': continueTuition,
  'wallet/redeemScholarship': redeemScholarship,
  'tutor/addStudentComment': addStudentComment,
  'tutor/getStudentComment': getStudentComment,
};
