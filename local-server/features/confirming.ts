/*
 * Moves a chatroom from talk to agreed lessons. Both sides edit the draft terms on the room. A
 * proposal copies them into a box, and the other side accepts that box or turns it down. `confirm`
 * picks the step from the status that the request wants to reach, and the step changes the room,
 * its boxes and its coupon and announces the result. Depending on the kind of case, acceptance
 * matches the two at once or starts the time to pay.
 */
import { CaseType } from '@/data/caseKinds';
import {
  CaseStatus,
  type ConfirmAnswer,
  ConfirmBoxStatus,
  type CouponDetail,
  type Proposal,
} from '@/net/records';
import { getFormattedDateString } from '@/tools/dates';
import { DAY } from '@/tools/durations';
import { BAD_COUPON, REPEATED, WRONG_STATE } from '../codes';
import { type Fields, isGiven, membersOf, positiveOf, recordOf } from '../fields';
import { demand, done, forCaller, forStudent, forTutor, type Handler } from '../handlers';
import { startTimeToPay } from '../model/agreements';
import { addBox, announce, closeBoxes, notify, openBoxes, PROPOSAL_BOXES } from '../model/boxes';
import { usableCoupon } from '../model/coupons';
import { isTutor, ownRoom } from '../model/lookup';
import { lessonsIn } from '../model/purchases';
import { CouponStatus, isArranging, isCourse, type Room } from '../model/records';
import { match, messageStatusOf, setRoomStatus } from '../model/rooms';
import type { Account } from '../seeds/accounts';
import { userOf, type World } from '../world';

const NUMBERS = ['Price', 'HourPerLesson', 'NumberLeson', 'NumOfClass', 'FirstLessonTime', 'TimeChangeCount'];
/** If the student agrees within this time with a tutor who applied early, the tutor's fee is lowered further. */
const QUICK_AGREEMENT = DAY;

/** Reads terms and lessons from a request. */
const termsIn = (fields: Fields): Partial<Room> => {
  // Fields that weren't given are left out, so saving a few terms doesn't wipe the others.
  const sent = Object.entries(membersOf(fields, NUMBERS)).filter(([, value]) => isGiven(value));
  // 0 is accepted for `TimeChangeCount` alone; the other numbers must be positive. One bad value
  // refuses the whole request.
  demand(
    sent.every(([name, value]) => positiveOf(value) || (name === 'TimeChangeCount' && value === 0)),
    WRONG_STATE,
  );
  const numbers = Object.fromEntries(sent.map(([name, value]) => [name, Number(value)]));
  if (!isGiven(fields.LessonDateTime)) return numbers;
  const LessonDateTime = lessonsIn(fields.LessonDateTime);
  // The order of the spreads matters: the first lesson supplies `FirstLessonTime`, but a value
  // sent explicitly in `numbers` replaces it.
  return { FirstLessonTime: LessonDateTime[0]?.Time, ...numbers, LessonDateTime };
};

/** The coupon chosen by a tutor's request, with the value that the server knows. Students can't change it. */
const couponIn = (
  world: World,
  user: Account,
  room: Room,
  fields: Fields,
): CouponDetail | null | undefined => {
  // A missing field keeps the room's coupon, while `null` in a tutor's request removes it. The two
  // must not be merged into one case.
  if (!isTutor(user) || fields.CouponDetail === undefined) return room.CouponDetail;
  if (fields.CouponDetail === null) return null;
  const coupon = usableCoupon(world, user, recordOf(fields.CouponDetail).Code, room);
  demand(coupon, BAD_COUPON);
  const { Code, Name, Description, Price = 0 } = coupon.definition;
  return {
    Code,
    Name,
    Description,
    Price,
    CreateTime: coupon.held.CreateTime,
    ExpiredTime: coupon.held.ExpiredTime,
  };
};

const extend = (room: Room, days: unknown): void => {
  demand(!room.ExtendDay, REPEATED);
  // Relies on the numeric order of `CaseStatus`: an extension is possible up to and including
  // `awaitingPayment`. The check above allows it once per room.
  const mayExtend = room.Status <= CaseStatus.awaitingPayment && room.CaseType !== CaseType.quickMatch;
  demand(mayExtend && positiveOf(days), WRONG_STATE);
  room.ExtendDay = Number(days);
};

const updateMatchCase = forCaller((user, fields, { world }) => {
  const room = ownRoom(world, user, fields);
  // `tutor/addStudentComment` has set `isAddComment` already; here it is only checked.
  if (fields.isAddComment) demand(room.Status === CaseStatus.matched && room.isAddComment, WRONG_STATE);
  else if (isGiven(fields.ExtendDay)) extend(room, fields.ExtendDay);
  else {
    demand(isArranging(room), WRONG_STATE);
    // Both arguments are worked out before anything is assigned, so a refused number or coupon
    // leaves the draft unchanged.
    Object.assign(room, termsIn(fields), { CouponDetail: couponIn(world, user, room, fields) });
  }
  return done();
});

const updateMatchCaseLessonTime = forCaller((user, fields, { world }) => {
  const room = ownRoom(world, user, fields);
  // Narrowed to these two fields, so that this service can't change the price or the length of a
  // lesson.
  const terms = termsIn(membersOf(fields, ['LessonDateTime', 'TimeChangeCount']));
  demand(isArranging(room) && terms.FirstLessonTime, WRONG_STATE);
  Object.assign(room, terms);
  const time = getFormattedDateString(terms.FirstLessonTime, 'YYYY-MM-DD HH:mm');
  const Message = `${isTutor(user) ? '導師' : '學生'}選定上課時間: ${time}`;
  addBox(world, room, 'SystemMessageTick', { Message });
  notify(world, room, Message, user);
  return done();
});

const proposalOf = (source: Proposal): Proposal => {
  const { Price, HourPerLesson, NumberLeson, FirstLessonTime, LessonDateTime } = source;
  // Cloned because `LessonDateTime` is a list: a later edit of the draft must not reach into a box
  // that the other side has read.
  return structuredClone({ Price, HourPerLesson, NumberLeson, FirstLessonTime, LessonDateTime });
};

const ownProposal = (user: Account) =>
  isTutor(user) ? CaseStatus.tutorProposed : CaseStatus.studentProposed;

/** A coupon that an accepted letter names is used from then on, so that no second letter promises it. */
const useCoupon = (world: World, room: Room, chosen?: CouponDetail | null): CouponDetail | undefined => {
  // The coupon belongs to the tutor, so it is looked up in that account even when the student
  // accepts. If it can't be used any longer, the agreement goes on without it.
  const coupon = usableCoupon(world, userOf(world, room.TID), chosen?.Code, room);
  if (!chosen || !coupon) return undefined;
  coupon.held.Status = CouponStatus.used;
  return chosen;
};

type Step = (world: World, user: Account, room: Room, fields: Fields) => ConfirmAnswer;

const propose: Step = (world, user, room, fields) => {
  const Status = ownProposal(user);
  // `STEPS` leads to this step for both proposing statuses, so a student who sends the tutor's
  // status has to be stopped here. There is also nothing to propose without a first lesson.
  demand(fields.Status === Status && isArranging(room) && room.FirstLessonTime, WRONG_STATE);
  demand(!(isTutor(user) && room.isTutorSideLocked), WRONG_STATE);
  const CouponDetail = isTutor(user) ? couponIn(world, user, room, fields) : undefined;
  const [pending] = openBoxes(room, PROPOSAL_BOXES);
  // Turns terms and coupon code into text, so that two offers can be compared by value.
  const offer = (source: Room | NonNullable<typeof pending>) =>
    JSON.stringify([proposalOf(source), source.CouponDetail?.Code]);
  // Sending the same offer twice is refused only while one's own is pending. With 200 pending,
  // another 200 is `REPEATED`, but 220 replaces it.
  demand(
    !(pending && room.Status === Status && offer(pending) === offer({ ...room, CouponDetail })),
    REPEATED,
  );
  room.CouponDetail = CouponDetail;
  // Close first, then add: the other way round, the new box would be closed with the old ones.
  closeBoxes(room, PROPOSAL_BOXES, ConfirmBoxStatus.refusedBySystem);
  addBox(world, room, isTutor(user) ? 'TutorFirstConfirm' : 'StudentFirstConfirm', {
    ...proposalOf(room),
    CouponDetail,
  });
  setRoomStatus(world, room, Status);
  announce(world, room, { Status, CaseType: room.CaseType, ...proposalOf(room) }, user);
  return { Status };
};

const takeBack: Step = (world, user, room) => {
  demand(room.Status !== CaseStatus.talking, REPEATED);
  demand(isArranging(room), WRONG_STATE);
  // Has to be read before the status returns to `talking`. It tells a withdrawal of one's own
  // offer from a refusal of the other side's.
  const isOwn = room.Status === ownProposal(user);
  closeBoxes(room, PROPOSAL_BOXES, isOwn ? ConfirmBoxStatus.withdrawn : ConfirmBoxStatus.refused);
  room.CouponDetail = undefined;
  setRoomStatus(world, room, CaseStatus.talking);
  announce(world, room, { Status: CaseStatus.talking }, user);
  return { Status: CaseStatus.talking };
};

const askForPayment = (world: World, user: Account, room: Room): ConfirmAnswer => {
  setRoomStatus(world, room, CaseStatus.awaitingPayment);
  const payment = startTimeToPay(room);
  const { PaymentDeadline } = payment;
  // 0 needs both an `ApplyDiscount` of 0 and at most a day between the room's creation and its
  // last update. With that discount, 20 hours give 0 and 30 hours give -1.
  const ConfirmDiscount =
    room.ApplyDiscount === 0 && room.LastUpdate - room.CreateTime <= QUICK_AGREEMENT ? 0 : -1;
  const MessageStatus = messageStatusOf(world, room);
  room.ConfirmDiscount = ConfirmDiscount;
  addBox(world, room, 'SecondConfirmLessonStudent', { ...payment, PaymentCount: 0 });
  // The message status decides which of the two boxes the tutor gets; both carry only the
  // deadline.
  addBox(world, room, MessageStatus ? 'SecondConfirmLessonTutor' : 'SecondConfirmLessonTutorBank', {
    PaymentDeadline,
  });
  const answer = { Status: room.Status, PaymentDeadline, ConfirmDiscount, MessageStatus };
  announce(world, room, answer, user);
  return answer;
};

/** Accepts the terms in the box that the user has read, even if others have been saved in the chatroom since. */
const accept: Step = (world, user, room, fields) => {
  // Ordinary cases go straight to `matched`; the other kinds have to pass through
  // `awaitingPayment`. A request for the wrong one of the two is refused.
  const isUnpaid = room.CaseType === CaseType.ordinary;
  const [box] = openBoxes(room, PROPOSAL_BOXES);
  demand(room.Status !== fields.Status, REPEATED);
  demand(fields.Status === (isUnpaid ? CaseStatus.matched : CaseStatus.awaitingPayment), WRONG_STATE);
  // Nobody can accept their own offer, and neither side can accept while the tutor's side is
  // locked.
  demand(box && room.Status !== ownProposal(user) && !room.isTutorSideLocked, WRONG_STATE);
  // A tutor may choose a coupon while accepting; a student takes the one named in the box.
  const CouponDetail = useCoupon(
    world,
    room,
    isTutor(user) ? couponIn(world, user, room, fields) : box.CouponDetail,
  );
  Object.assign(room, proposalOf(box), { CouponDetail });
  Object.assign(box, { Status: ConfirmBoxStatus.accepted, CouponDetail: structuredClone(CouponDetail) });
  // Four lesson dates make `NumOfClass` 4. An empty list gives 0, and then the earlier number
  // stays.
  if (isCourse(room)) room.NumOfClass = room.LessonDateTime.length || room.NumOfClass;
  if (!isUnpaid) return askForPayment(world, user, room);
  match(world, room, undefined, user);
  const couponDetail = isTutor(user) ? room.CouponDetail : undefined;
  // The other side's phone number is added only if the first lesson is at most a day away: 30
  // hours ahead returns without it, 10 hours ahead includes it.
  if ((room.FirstLessonTime ?? 0) - room.LastUpdate > DAY) return { Status: room.Status, couponDetail };
  const phone = isTutor(user)
    ? { studentPhone: userOf(world, room.SID).Phone }
    : { tutorPhone: userOf(world, room.TID).Phone };
  return { Status: room.Status, couponDetail, time: true, ...phone };
};

const STEPS: Record<number, Step> = {
  [CaseStatus.talking]: takeBack,
  [CaseStatus.tutorProposed]: propose,
  [CaseStatus.studentProposed]: propose,
  [CaseStatus.awaitingPayment]: accept,
  [CaseStatus.matched]: accept,
};

const confirm = (forSide: typeof forTutor) =>
  forSide((user, fields, { world }) => {
    const room = ownRoom(world, user, fields);
    // The type check keeps text out of the lookup, and a number without a step gives `undefined`,
    // which the next line refuses.
    const step = typeof fields.Status === 'number' && STEPS[fields.Status];
    demand(step, WRONG_STATE);
    return done(step(world, user, room, fields));
  });

/** Agreeing on the lessons. */
export const confirmingHandlers: Record<string, Handler> = {
  'case/updateMatchCase': updateMatchCase,
  'case/updateMatchCaseLessonTime': updateMatchCaseLessonTime,
  'case/tutorConfirmMCase': confirm(forTutor),
  'case/tutorConfirmMCaseShortTerm': confirm(forTutor),
  'case/studentConfirmMCase': confirm(forStudent),
  'case/studentConfirmMCaseShortTerm': confirm(forStudent),
};
