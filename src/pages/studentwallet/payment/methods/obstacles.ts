import { hasSomethingUnpaid } from '@/marketplace/course/registration';
import { isTaken } from '@/marketplace/schedule/timeLines';
import { ask, createUniqueID } from '@/net/ask';
import type { Id } from '@/net/envelope';
import { CaseStatus } from '@/net/records';
import { requests } from '@/net/requests';
import { done, mapResult, type Result, rowsOf } from '@/net/results';
import type { ChosenCoupon } from '../discounts/useCoupons';
import { type Order, paidForOf } from './order';

/** "needsNewTime": the first lesson has passed, and student and tutor must agree on another time. */
export type NotDue = 'notDue' | 'needsNewTime' | 'tutorBanned' | 'bookedTutorBanned';

/** A refusal counts as no: the server has the last word. */
const isBanned = async (TID: Id = 0): Promise<Result<boolean>> => {
  const names = rowsOf(await ask(requests.getNickname({ ID: [TID] })));
  if (names.kind === 'refused') return done(false);
  return mapResult(names, (rows) => rows.some(({ BanInfo }) => BanInfo?.Banned));
};

type Ordered = Pick<Order, 'kind' | 'caseDetail'>;

/** Why an order no longer waits for its payment; undefined while it does. */
export const whyNotDue = async ({ kind, caseDetail }: Ordered): Promise<Result<NotDue | undefined>> => {
  const { CID, TID, Code } = paidForOf(caseDetail);
  if (kind === 'premium') return done(undefined);
  if (Code) {
    const courses = await ask(requests.getTutorCourseDetail({ Code, dataField: ['StudentInfo'] }));
    return mapResult(rowsOf(courses), (rows) => (rows.some(hasSomethingUnpaid) ? undefined : 'notDue'));
  }
  const [rooms, ban] = await Promise.all([ask(requests.getMatchCase({ CID, TID })), isBanned(TID)]);
  return mapResult(rowsOf(rooms), ([room]) => {
    if (room?.Status === CaseStatus.awaitingPayment)
      return ban.kind === 'done' && ban.value && !room.isContinuedCase ? 'tutorBanned' : undefined;
    return room && room.Status < CaseStatus.awaitingPayment ? 'needsNewTime' : 'notDue';
  });
};

/**
 * Looks just before money moves whether the tutor has been banned, as the server may take it all the same. Without a
 * connection nothing has been paid, which the failure says.
 */
export const findBan = async (order: Ordered): Promise<Result<NotDue | undefined>> => {
  const { TID, Code } = paidForOf(order.caseDetail);
  if (Code) return done(undefined);
  const ban = await isBanned(TID);
  const bannedReason = () =>
    order.kind === 'premium' ? done('bookedTutorBanned' as const) : whyNotDue(order);
  const reason = ban.kind === 'done' && ban.value ? await bannedReason() : mapResult(ban, () => undefined);
  return reason.kind === 'noConnection' ? { kind: 'noConnection', neverLeft: true } : reason;
};

/** For a booking: whether somebody else has booked one of the lessons meanwhile. */
export const whyNotFree = async ({ TID, LessonDateTime = [] }: Order['caseDetail']) => {
  const tutors = await ask(requests.getTutorMatchedLessonTime({ TID: TID ?? 0, UniqueID: createUniqueID() }));
  return mapResult(rowsOf(tutors), ([{ LessonTime = [] } = {}]) =>
    LessonDateTime.some((lesson) => isTaken(lesson, LessonTime)) ? 'timeTaken' : undefined,
  );
};

const whyNotBookable = async (order: Ordered) => {
  const ban = await findBan(order);
  return ban.kind !== 'done' || ban.value ? ban : whyNotFree(order.caseDetail);
};

/** Why money sent now for an order would buy nothing; undefined when all is well. */
export const findObstacle = async (
  order: Order,
  coupon: ChosenCoupon,
): Promise<Result<NotDue | 'timeTaken' | 'couponGone' | undefined>> => {
  const { couponCode } = order.discount;
  const reason = await (order.kind === 'premium' ? whyNotBookable(order) : whyNotDue(order));
  if (reason.kind !== 'done' || reason.value || !couponCode) return reason;
  return mapResult(await coupon.isHeld(couponCode), (isHeld) => (isHeld ? undefined : 'couponGone'));
};
