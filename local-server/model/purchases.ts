/*
 * Turns a deposit request into a `Purchase`: a price worked out on the server, and a `complete`
 * function that books the charge and delivers what was bought. `purchaseOf` picks between a
 * premium booking, a course and lessons already agreed in a chatroom. For premium bookings and
 * agreed lessons, the demands run while the purchase is built, and the world changes only when
 * `complete` is called. Both then end in `payRoom`, which books the payment and matches the room.
 */
import { CaseType } from '@/data/caseKinds';
import { getTrialPremiumTutorPrice, getTutorSalary } from '@/data/fees';
import { CaseStatus, type LessonDateTime, type TransactionDetail } from '@/net/records';
import { getFormattedDateString } from '@/tools/dates';
import { HOUR } from '@/tools/durations';
import { BAD_PAYMENT, LESSONS_OVERLAP, REPEATED, WRONG_STATE } from '../codes';
import { type Fields, isGiven, listOf, membersOf, positiveOf, recordOf } from '../fields';
import { demand } from '../handlers';
import type { Account } from '../seeds/accounts';
import type { World } from '../world';
import { addBox } from './boxes';
import { addEntry, postCase } from './cases';
import { coursePurchase } from './courses';
import { book } from './ledger';
import { matchedLessonsOf, ownRoom, roomsOfUser, tutorOf } from './lookup';
import { tuitionOf } from './prices';
import type { Charge, Purchase } from './purchase';
import type { Room, Transaction } from './records';
import { match, openRoom, unlock } from './rooms';

const payRoom = (world: World, student: Account, room: Room, charge: Charge, by?: Account): Transaction => {
  // Booked before the match, because the new term keeps this row's ID and amount, and the
  // scholarship is worked out from that amount.
  const row = book(world, student, { Action: 'CM', CID: room.ID, TID: room.TID, ...charge });
  match(world, room, { paid: row.Amount, TransactionID: row.ID }, by);
  return row;
};

const agreedLessons = (world: World, student: Account, { CID, TID }: TransactionDetail): Purchase => {
  const room = ownRoom(world, student, { CID, TID });
  // Tested before the general state check, so paying again for a matched room is answered with
  // `REPEATED` rather than `WRONG_STATE`.
  demand(room.Status !== CaseStatus.matched, REPEATED);
  demand(room.Status === CaseStatus.awaitingPayment, WRONG_STATE);
  return {
    room,
    price: tuitionOf(room),
    CaseType: room.CaseType,
    Level: room.Level,
    complete: (charge, by) => payRoom(world, student, room, charge, by),
  };
};

/** Reads lessons from a request, in order and not signed yet. */
export const lessonsIn = (sent: unknown): LessonDateTime[] =>
  listOf(sent)
    .map(recordOf)
    .map(({ Time, EndTime }) => {
      const start = positiveOf(Time);
      demand(start, WRONG_STATE);
      // Both confirmation flags start as false whatever the request says. `askForSignatures`
      // relies on this to find lessons it has not asked about yet.
      return { Time: start, EndTime: positiveOf(EndTime), isShowConfirmation: false, isTutorConfirm: false };
    })
    .sort((one, other) => one.Time - other.Time);

const OFFER_AFTER_TRIAL = 30;

const premiumPrice = (tuition: number, booking: Fields, isFirst: boolean): number => {
  // Comes first, so a trial never gets the first-match reduction as well.
  if (booking.isTrialLesson) return getTrialPremiumTutorPrice(tuition);
  // A first match costs 15% less, rounded up per quarter so that the price stays a multiple of 4:
  // a tuition of 1000 gives 250 * 0.85 = 212.5, then 213, then 852.
  return isFirst ? Math.ceil((tuition / 4) * 0.85) * 4 : tuition;
};

/** Lessons with a premium tutor. The payment creates their case and chatroom. */
const premiumBooking = (world: World, student: Account, booking: Fields): Purchase => {
  const tutor = tutorOf(world, booking.TID);
  const Level = String(booking.Level);
  const TutorPrice = tutor.profile.PremiumTutor?.PriceSetting?.[Level]?.individual;
  const [Price, HourPerLesson] = [positiveOf(booking.Price), positiveOf(booking.HourPerLesson)];
  const lessons = lessonsIn(booking.LessonDateTime);
  demand(tutor.profile.isPremiumTutor, BAD_PAYMENT);
  // The hourly price comes from the request, but may not fall below the tutor's own individual
  // rate for this level. A level without a rate can't be booked.
  demand(TutorPrice && Price && Price >= TutorPrice, BAD_PAYMENT);
  demand(HourPerLesson && lessons.length > 0, BAD_PAYMENT);
  // The lessons are sorted, so if the first one lies in the future, all of them do.
  demand((lessons[0]?.Time ?? 0) > Date.now(), WRONG_STATE);
  const earlier = roomsOfUser(world, student).filter(
    (room) => room.TID === tutor.ID && room.CaseType === CaseType.premiumTutor,
  );
  const isBooked = (room: Room) =>
    room.Status === CaseStatus.matched && room.FirstLessonTime === lessons[0]?.Time;
  // Goes before the overlap test, so that sending the same booking twice is reported as a repeat
  // and not as a clash with the student's own lessons.
  demand(!earlier.some(isBooked), REPEATED);
  // A trial takes half as long as a lesson.
  const hours = booking.isTrialLesson ? HourPerLesson / 2 : HourPerLesson;
  const taken = matchedLessonsOf(world, tutor.ID);
  // A lesson without an end gets one from `hours`. Touching lessons don't clash: one that ends at
  // 15:00 leaves 15:00 free for the next.
  const isTaken = ({ Time, EndTime = Time + hours * HOUR }: LessonDateTime) =>
    taken.some((other) => other.Time < EndTime && Time < other.EndTime);
  demand(!lessons.some(isTaken), LESSONS_OVERLAP);
  const NumOfClass = lessons.length;
  const [groupMode, groupSize] = [positiveOf(booking.TutorialMode2), positiveOf(booking.TutorialMode3) ?? 1];
  // A trial is one lesson, but its price is a share of that for the whole period.
  const priced = booking.isTrialLesson ? positiveOf(booking.NumOfClass) : NumOfClass;
  // Uses the full `HourPerLesson` even for a trial. The halved `hours` only matter for the overlap
  // test and the posted case.
  const tuition = getTutorSalary(Price, HourPerLesson, groupMode, groupSize, priced);
  const offer = booking.isTrialDiscount ? OFFER_AFTER_TRIAL : 0;
  const price = Math.max(0, premiumPrice(tuition, booking, booking.isFirstMatched === true) - offer);
  return {
    price,
    CaseType: CaseType.premiumTutor,
    Level,
    complete: (charge, by) => {
      const record = postCase(world, student, {
        ...membersOf(booking, ['Subject', 'TutorialMode2', 'TutorialMode3']),
        ...{ CaseType: CaseType.premiumTutor, TutorialMode1: 3, Address: '' },
        ...{ Level, Price, HourPerLesson: hours, NumOfClass },
      });
      const room = openRoom(world, record, addEntry(world, record, { TID: tutor.ID, isTutorApply: false }));
      unlock(world, room);
      // Must happen before `payRoom`: the match works out the tutor's earnings from `TutorPrice`,
      // and would fall back to the student's `Price` without it. `openRoom` also leaves the lesson
      // list empty.
      Object.assign(room, { TutorPrice, LessonDateTime: lessons, FirstLessonTime: lessons[0]?.Time });
      const times = lessons.map(({ Time }) => getFormattedDateString(Time, 'YYYY-MM-DD HH:mm'));
      addBox(world, room, 'SystemMessageTick', { Message: `學生選定上課時間:\n${times.join('\n')}` });
      return payRoom(world, student, room, charge, by);
    },
  };
};

/** What a deposit pays for; undefined if it only tops the wallet up. */
export const purchaseOf = (
  world: World,
  student: Account,
  detail: TransactionDetail,
): Purchase | undefined => {
  // The order decides when a request carries several of these: case details win over a course
  // code, and the code wins over a chatroom.
  if (detail.CaseDetail) return premiumBooking(world, student, recordOf(detail.CaseDetail));
  if (detail.Code) return coursePurchase(world, student, detail);
  return isGiven(detail.CID) ? agreedLessons(world, student, detail) : undefined;
};
