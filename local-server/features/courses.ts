/*
 * Answers requests about live courses and keeps the students' registrations in the shared `world`.
 * Course details pass through `seenBy`, which fits them to the caller, and then through `answer`,
 * which trims and writes them. A registration is checked with `demand` before it is made or
 * changed. Its steps build on each other: it starts as unpaid or paid, a paid one can take a
 * comment, and on a free course that comment opens the way to the reward coupon.
 */
import { type CourseRecord, CourseRegistrationStatus, type LiveHomeConfig } from '@/net/records';
import { BAD_COUPON, FAILED, REPEATED, WRONG_STATE } from '../codes';
import { type Fields, isGiven, listOf, membersOf, positiveOf, recordOf, textsOf } from '../fields';
import { type Context, demand, done, forStudent, type Handler, readerOf } from '../handlers';
import { giveCoupon } from '../model/coupons';
import {
  cancelRegistration,
  courseOf,
  isOldStudent,
  masterOf,
  mayRefer,
  ownRegistration,
  priceFor,
  registrationAround,
  registrationIn,
  statusOf,
  takeSeat,
} from '../model/courses';
import { COURSE_REWARD } from '../seeds/coupons';
import { COURSE_FILES } from '../seeds/courses';
import { accountOf, stamp, type World } from '../world';

const { registered: PAID, unpaid: UNPAID } = CourseRegistrationStatus;

/**
 * Answers with `Code` and the fields in `dataField`, or without that with whole records. For a dotted name the whole
 * first part is sent.
 */
const answer = (world: World, records: object[], dataField?: unknown) => {
  // `TutorDetail.Nickname` becomes `TutorDetail`, so the reply holds the whole tutor and not just
  // the nickname.
  const names = textsOf(dataField).map((name) => name.replace(/\..*/, ''));
  const asked = records.map((record) => (names.length > 0 ? membersOf(record, ['Code', ...names]) : record));
  // Working on the JSON text reaches paths at any depth. The opening quote is part of the match,
  // so a path counts only at the start of a string. The round trip also drops undefined members
  // and leaves the records in the world as they were.
  return done(
    JSON.parse(JSON.stringify(asked).replaceAll(`"${COURSE_FILES}/`, `"${world.host}${COURSE_FILES}/`)),
  );
};

/**
 * Makes a new object, so the tutor is never stored in the world's course. An unknown `TID` leaves
 * `TutorDetail` undefined.
 */
const withTutor = (world: World, course: CourseRecord): CourseRecord => ({
  ...course,
  TutorDetail: world.courseTutors.get(Number(course.TID)),
});

/** A course as the caller may see it. Only those who have paid get classroom and notes. */
const seenBy = (context: Context, course: CourseRecord): CourseRecord => {
  const { world } = context;
  const student = readerOf(context);
  const registration = registrationIn(world, student?.ID, course);
  // Classroom and notes come from the course that the registration names, which need not be the
  // one being shown.
  const attended = registration?.Status === PAID ? courseOf(world, registration.Code) : undefined;
  // `Classroom` and `Material` must follow the spread: for anyone who hasn't paid they are
  // undefined, and so hide the course's own values. A guest gets an empty `StudentInfo`, and
  // `isOldStudent` goes out as 0 or 1.
  return {
    ...withTutor(world, course),
    Classroom: attended?.Classroom,
    Material: attended?.Material,
    isRegistered: Boolean(registration),
    // The price that was ordered stays, even if the student buys another course later.
    isOldStudent: Number(registration?.isOldStudent ?? isOldStudent(world, student?.ID, course)),
    StudentInfo:
      student && registration ? [{ ...registration, Status: statusOf(world, student, registration) }] : [],
  };
};

const getTutorCourseDetail: Handler = ({ Code, TID, isApplied, isMasterCourse, dataField }, context) => {
  const { world, caller } = context;
  const isOwn = (course: CourseRecord) =>
    world.courseRegistrations.some((one) => one.SID === caller?.ID && one.Code === course.Code);
  // Each filter acts only if its field was sent, and those sent must all match. With `TID` 7
  // alone, the courses of tutor 7 remain, less those that `masterOf` finds a master for. Such
  // courses can still be asked for by `Code`.
  const courses = world.courses
    .filter((course) => !isGiven(Code) || textsOf(Code).includes(course.Code))
    .filter((course) => !isGiven(TID) || course.TID === Number(TID))
    .filter((course) => !(isMasterCourse || isGiven(TID)) || !masterOf(world, course.Code))
    .filter((course) => !isApplied || isOwn(course));
  return answer(
    world,
    courses.map((course) => seenBy(context, course)),
    dataField,
  );
};

const getAppliedTutorCourseDetail = forStudent((student, { Code, dataField }, context) => {
  // The course is looked up by the registration's `Code`, not by the requested one.
  const course = courseOf(context.world, ownRegistration(context.world, student, Code).Code);
  return answer(context.world, [seenBy(context, course)], dataField);
});

/** The free course whose lesson takes place now. */
const getLivingTrialCourse: Handler = (_fields, context) => {
  const time = Date.now();
  // The end is exclusive: a lesson that starts at 1000 and lasts 500 is on air from 1000 to 1499.
  // Without a duration the span is empty, so the course never shows.
  const onAir = context.world.courses.filter(
    ({ Price, CourseStartTime = 0, CourseDuration = 0 }) =>
      !Price && CourseStartTime <= time && time < CourseStartTime + CourseDuration,
  );
  return answer(
    context.world,
    onAir.map((course) => seenBy(context, course)),
  );
};

/**
 * Gives a list with the last paid registration for this tutor, or an empty list. "Last" means the
 * position in `courseRegistrations`, where new ones are appended; `CreateTime` isn't compared.
 */
const getRecentLiveCourseBuyer: Handler = ({ TID }, { world }) =>
  done(
    world.courseRegistrations
      .filter(({ Code, Status }) => Status === PAID && courseOf(world, Code).TID === Number(TID))
      .slice(-1)
      .map(({ SID, CreateTime }) => ({ Nickname: accountOf(world, SID, 'STUDENT')?.Nickname, CreateTime })),
  );

/**
 * Takes nothing but the codes from the request; prices come from the world's add-ons. A code
 * counts only if the course offers it too, and one sent twice still gives one entry. Free add-ons
 * start as paid, so they never hold up a registration.
 */
const addOnsFor = (world: World, course: CourseRecord, { AdditionItem }: Fields) => {
  const wanted = listOf(AdditionItem).map((entry) => recordOf(entry).Code);
  return world.courseAddOns
    .filter(({ Code }) => wanted.includes(Code) && course.AdditionItem?.includes(Code))
    .map((addOn) => ({ ...addOn, Status: addOn.Price > 0 ? UNPAID : PAID }));
};

const applyTutorCourse = forStudent((student, fields, { world }) => {
  const course = courseOf(world, fields.Code);
  // The defaults of 0 make a course without a quota or a deadline fail the check below.
  const { Code, RemainQuota = 0, RegisterDeadline = 0 } = course;
  const serverTime = stamp(world);
  // Tested before quota and deadline, so a student who is already registered gets `REPEATED` even
  // when the course is full or closed.
  demand(!registrationAround(world, student.ID, course), REPEATED);
  demand(!course.CourseOption && RemainQuota > 0 && RegisterDeadline > serverTime, WRONG_STATE);
  const Price = priceFor(world, student, course, serverTime);
  const AdditionItem = addOnsFor(world, course, fields);
  // A course at 0 with an add-on at 50 is still due. At 0 with free add-ons it counts as paid at
  // once, with no payment step.
  const isDue = Price > 0 || AdditionItem.some(({ Status }) => Status !== PAID);
  // The new record is built before `push` runs, so `isOldStudent` is worked out while this
  // registration isn't in the list yet. Price and `isOldStudent` are stored as they are at this
  // moment, and `seenBy` later prefers the stored value.
  world.courseRegistrations.push({
    ...{ SID: student.ID, Code, Price, AdditionItem, Status: isDue ? UNPAID : PAID, CreateTime: serverTime },
    isOldStudent: isOldStudent(world, student.ID, course),
    RequiredField: String(fields.RequiredField ?? ''),
    Address: textsOf(fields.Address)[0] ?? null,
    NotesLang: String(fields.NotesLang ?? ''),
  });
  // The seat is taken at once, also for a registration that is still unpaid.
  takeSeat(world, Code, 1);
  return done({ serverTime });
});

const cancelTutorCourse = forStudent((student, { Code }, { world }) => {
  const registration = ownRegistration(world, student, Code);
  demand(registration.Status !== PAID, WRONG_STATE);
  cancelRegistration(world, student, registration);
  return done();
});

const addLiveCourseTutorComment = forStudent((student, { Code, rank, message, level }, { world }) => {
  const registration = ownRegistration(world, student, Code);
  demand(registration.Status === PAID && positiveOf(rank), WRONG_STATE);
  demand(!registration.isAddComment, REPEATED);
  const { TID, Subject } = courseOf(world, registration.Code);
  // This mark blocks a second comment and is also what `redeemSpecialCoupon` looks for.
  registration.isAddComment = true;
  // The newest comment goes first. A rank of 7 is stored as 5.
  world.courseTutors.get(Number(TID))?.Comment?.unshift({
    ...{ Nickname: student.Nickname, Level: String(level ?? ''), Subject },
    ...{ Rank: Math.min(Number(rank), 5), Message: String(message) },
  });
  return done();
});

const redeemSpecialCoupon = forStudent((student, { Code, CourseCode }, { world }) => {
  const registration = ownRegistration(world, student, CourseCode);
  demand(
    Code === COURSE_REWARD.Code && registration.isAddComment && !courseOf(world, CourseCode).Price,
    BAD_COUPON,
  );
  // Comes after the coupon check, so `REPEATED` means that the coupon was right but has already
  // been given for this registration.
  demand(!registration.ObtainedCoupon, REPEATED);
  registration.ObtainedCoupon = COURSE_REWARD.Code;
  giveCoupon(world, student, COURSE_REWARD);
  return done();
});

const checkLiveCourseReferral = forStudent((student, { Code, Phone }, { world }) => {
  const referrer = world.accounts.find((one) => one.Type === 'STUDENT' && one.Phone === Phone);
  // An unknown phone number and a student who may not refer get the same `FAILED`.
  demand(referrer && mayRefer(world, student, referrer.ID, courseOf(world, Code)), FAILED);
  return done({ referralID: referrer.ID });
});

/** The shelves of the courses' home. A course leaves them when its registration closes. */
const homeShelves = ({ courseHome, courses }: World): LiveHomeConfig => {
  const time = Date.now();
  const isOpen = (shown: string) =>
    courses.some(({ Code, RegisterDeadline = 0 }) => Code === shown && RegisterDeadline > time);
  // The shelves hold course codes. Filtering makes new lists, so `courseHome` keeps its codes; a
  // code without a matching course is left out as well.
  return { ...courseHome, New: courseHome.New?.filter(isOpen), Hot: courseHome.Hot?.filter(isOpen) };
};

/**
 * Returns the world's own objects, not copies. The view counter relies on this for its change to
 * last.
 */
const trialsOf = (world: World, Code: unknown) =>
  world.trialCourses.filter((trial) => textsOf(Code).includes(trial.Code));

/** Live courses and the registrations for them. */
export const courseHandlers: Record<string, Handler> = {
  'case/getTutorCourseDetail': getTutorCourseDetail,
  'case/getAppliedTutorCourseDetail': getAppliedTutorCourseDetail,
  'case/getLivingTrialCourse': getLivingTrialCourse,
  'case/getRecentLiveCourseBuyer': getRecentLiveCourseBuyer,
  'case/applyTutorCourse': applyTutorCourse,
  'case/cancelTutorCourse': cancelTutorCourse,
  'case/addLiveCourseTutorComment': addLiveCourseTutorComment,
  'case/checkLiveCourseReferral': checkLiveCourseReferral,
  'account/redeemSpecialCoupon': redeemSpecialCoupon,
  'case/getLiveCoursePreviewDetail': (_fields, { world }) => done([{ Value: homeShelves(world) }]),
  'case/getTutorCourseMaterialDetail': ({ Codes }, { world }) =>
    done(world.courseAddOns.filter(({ Code }) => textsOf(Codes).includes(Code))),
  'case/getLiveCourseTutorDetail': ({ TID, dataField }, { world }) => {
    // An unknown tutor gives an empty list, not an error.
    const tutor = world.courseTutors.get(Number(TID));
    return answer(world, tutor ? [tutor] : [], dataField);
  },
  'case/getLiveCourseTrialDetail': ({ Code, dataField }, { world }) =>
    answer(
      world,
      trialsOf(world, Code).map((trial) => withTutor(world, trial)),
      dataField,
    ),
  'case/addTrialCourseViewCount': ({ Code }, { world }) => {
    for (const trial of trialsOf(world, Code)) trial.ViewCount = (trial.ViewCount ?? 0) + 1;
    return done();
  },
};
