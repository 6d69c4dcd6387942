import { hasSomethingUnpaid } from '@/marketplace/course/registration';
import { overlap } from '@/marketplace/schedule/lessonHours';
import { ask, createUniqueID } from '@/net/ask';
import { CaseStatus } from '@/net/records';
import { requests } from '@/net/requests';
import { mapResult, type Result, rowsOf } from '@/net/results';
import type { ChosenCoupon } from '../discounts/useCoupons';
import { type Order, paidForOf } from './order';

/**
 * "needsNewTime": the first lesson has passed, and student and tutor must agree on another time. "timeTaken": the
 * premium tutor has another lesson by now at a time that was chosen.
 */
export type NotDue = 'notDue' | 'needsNewTime' | 'timeTaken';

const whyNotBookable = async ({ TID, LessonDateTime = [] }: Order['caseDetail']) => {
  const tutors = await ask(requests.getTutorMatchedLessonTime({ TID: TID ?? 0, UniqueID: createUniqueID() }));
  return mapResult(rowsOf(tutors), ([{ LessonTime = [] } = {}]) =>
    LessonTime.some((held) => LessonDateTime.some((lesson) => overlap(held, lesson)))
      ? 'timeTaken'
      : undefined,
  );
};

/** Why an order no longer waits for its payment; undefined while it does. */
export const whyNotDue = async ({ kind, caseDetail }: Order): Promise<Result<NotDue | undefined>> => {
  const { CID, TID, Code } = paidForOf(caseDetail);
  if (kind === 'premium') return whyNotBookable(caseDetail);
  if (Code) {
    const courses = await ask(requests.getTutorCourseDetail({ Code, dataField: ['StudentInfo'] }));
    return mapResult(rowsOf(courses), (rows) => (rows.some(hasSomethingUnpaid) ? undefined : 'notDue'));
  }
  const rooms = await ask(requests.getMatchCase({ CID, TID }));
  return mapResult(rowsOf(rooms), ([room]) => {
    if (room?.Status === CaseStatus.awaitingPayment) return undefined;
    return room && room.Status < CaseStatus.awaitingPayment ? 'needsNewTime' : 'notDue';
  });
};

/** Why money sent now for an order would buy nothing; undefined when all is well. */
export const findObstacle = async (
  order: Order,
  coupon: ChosenCoupon,
): Promise<Result<NotDue | 'couponGone' | undefined>> => {
  const { couponCode } = order.discount;
  const reason = await whyNotDue(order);
  if (reason.kind !== 'done' || reason.value || !couponCode) return reason;
  return mapResult(await coupon.isHeld(couponCode), (isHeld) => (isHeld ? undefined : 'couponGone'));
};
