import { hasSomethingUnpaid } from '@/marketplace/course/registration';
import { ask } from '@/net/ask';
import { CaseStatus } from '@/net/records';
import { requests } from '@/net/requests';
import { done, mapResult, type Result, rowsOf } from '@/net/results';
import type { ChosenCoupon } from '../discounts/useCoupons';
import { type Order, paidForOf } from './order';

const isStillDue = async ({ kind, caseDetail }: Order): Promise<Result<boolean>> => {
  const { CID, TID, Code } = paidForOf(caseDetail);
  if (kind === 'premium') return done(true);
  if (Code) {
    const courses = await ask(requests.getTutorCourseDetail({ Code, dataField: ['StudentInfo'] }));
    return mapResult(rowsOf(courses), (rows) => rows.some(hasSomethingUnpaid));
  }
  const rooms = await ask(requests.getMatchCase({ CID, TID }));
  return mapResult(rowsOf(rooms), (rows) => rows.some(({ Status }) => Status === CaseStatus.awaitingPayment));
};

/** Why money sent now for an order would buy nothing; undefined when all is well. */
export const findObstacle = async (
  order: Order,
  coupon: ChosenCoupon,
): Promise<Result<'notDue' | 'couponGone' | undefined>> => {
  const { couponCode } = order.discount;
  const due = await isStillDue(order);
  if (due.kind !== 'done' || !due.value) return mapResult(due, () => 'notDue');
  if (!couponCode) return done(undefined);
  return mapResult(await coupon.isHeld(couponCode), (isHeld) => (isHeld ? undefined : 'couponGone'));
};
