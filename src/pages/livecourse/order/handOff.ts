import { CaseType } from '@/data/caseKinds';
import type { CoursePayment } from '@/managers/routeParams/studentwallet';
import { isPaidFor, registrationOf, unpaidAddOns } from '@/marketplace/course/registration';
import type { CourseAddOnEntry, CourseRecord } from '@/net/records';
import { amountDue, paymentDeadlineOf } from '../common/coursePrice';

const NO_COUPONS_UP_TO = 50;

export interface Due {
  Price: number;
  AdditionItem: CourseAddOnEntry[];
}

/** What the student still has to pay for a registration. What is paid already doesn't count. */
export const dueFor = (course: CourseRecord, serverTime?: number): Due => ({
  Price: isPaidFor(course) ? 0 : (registrationOf(course)?.Price ?? amountDue(course, serverTime)),
  AdditionItem: unpaidAddOns(course),
});

export const isAnythingDue = ({ Price, AdditionItem }: Due): boolean =>
  Price > 0 || AdditionItem.some((addOn) => addOn.Price > 0);

/** The route parameters that tell the payment page about a course. */
export const handOff = (course: CourseRecord, { Price, AdditionItem }: Due) => {
  const caseDetail: CoursePayment = {
    Code: course.Code,
    Price: Math.max(Price, 0),
    CaseType: CaseType.coursePayment,
    NumOfClass: course.Lesson,
    isEnableReferral: course.isEnableReferral && Price > NO_COUPONS_UP_TO,
    AdditionItem,
    PaymentDeadline: paymentDeadlineOf(course),
  };
  return { caseDetail, isHideCoupon: Price <= NO_COUPONS_UP_TO };
};
