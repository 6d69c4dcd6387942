import { CaseType } from '@/data/caseKinds';
import { type CourseRecord, CourseRegistrationStatus, type TransactionDetail } from '@/net/records';
import { BAD_PAYMENT, NO_SUCH_CASE, REPEATED, WRONG_STATE } from '../codes';
import { demand } from '../handlers';
import type { Account } from '../seeds/accounts';
import { userOf, type World } from '../world';
import { book, isReceiptWaiting, isWaiting, releaseDeposits, rowsOf, sumOf } from './ledger';
import type { Purchase } from './purchase';
import type { Registration, Transaction } from './records';

const { registered: PAID, underReview, unpaid } = CourseRegistrationStatus;
const REFERRAL_OFFER = 100;

export const courseOf = (world: World, Code: unknown): CourseRecord => {
  const course = world.courses.find((one) => one.Code === Code);
  demand(course, NO_SUCH_CASE);
  return course;
};

export const titleOf = (world: World, Code: string): string =>
  courseOf(world, Code).CourseDetail?.Title ?? Code;

export const masterOf = (world: World, Code: string) =>
  world.courses.find(({ CourseOption }) => CourseOption?.includes(Code));

/** The student's registration for a course. For a master course, one for any of its options counts. */
export const registrationIn = (
  world: World,
  SID: number | undefined,
  { Code, CourseOption = [] }: CourseRecord,
) => world.courseRegistrations.find((one) => one.SID === SID && [Code, ...CourseOption].includes(one.Code));

/** The student's registration for this course, or for another option of the same master. */
export const registrationAround = (world: World, SID: number | undefined, course: CourseRecord) =>
  registrationIn(world, SID, masterOf(world, course.Code) ?? course);

export const ownRegistration = (world: World, student: Account, Code: unknown): Registration => {
  const registration = registrationIn(world, student.ID, courseOf(world, Code));
  demand(registration, WRONG_STATE);
  return registration;
};

const depositsFor = (world: World, student: Account, { Code }: Registration): Transaction[] => {
  const codes = [Code, masterOf(world, Code)?.Code];
  return rowsOf(world, student).filter(
    (row) => isWaiting(row) && row.request?.Code && codes.includes(row.request.Code),
  );
};

/** A registration is under review while staff check a receipt for it. */
export const statusOf = (world: World, student: Account, registration: Registration): number =>
  registration.Status !== PAID && depositsFor(world, student, registration).some(isReceiptWaiting)
    ? underReview
    : registration.Status;

/** True if the student has paid for another course. */
export const isOldStudent = (world: World, SID: number | undefined, course: CourseRecord): boolean => {
  const own = registrationAround(world, SID, course);
  return world.courseRegistrations.some(
    (one) => one !== own && one.SID === SID && one.Status === PAID && one.Price > 0,
  );
};

export const priceFor = (world: World, student: Account, course: CourseRecord, time: number): number => {
  const { Price = 0, DiscountOldStudent = 0, DiscountEarlyBird = 0, EarlyBirdDeadline = 0 } = course;
  const loyalty = isOldStudent(world, student.ID, course) ? DiscountOldStudent : 0;
  return Math.max(0, Price - loyalty - (EarlyBirdDeadline > time ? DiscountEarlyBird : 0));
};

/** Takes a place in a course, or with -1 frees it. */
export const takeSeat = (world: World, Code: string, seats: 1 | -1): void => {
  for (const course of [courseOf(world, Code), masterOf(world, Code)]) {
    if (!course) continue;
    course.ApplyNumber = (course.ApplyNumber ?? 0) + seats;
    course.RemainQuota = (course.RemainQuota ?? 0) - seats;
  }
};

/** Cancels a registration, which frees its place. Money that is still under way for it goes into the wallet. */
export const cancelRegistration = (world: World, student: Account, registration: Registration): void => {
  releaseDeposits(depositsFor(world, student, registration));
  world.courseRegistrations = world.courseRegistrations.filter((one) => one !== registration);
  takeSeat(world, registration.Code, -1);
};

/** Cancels the registrations that weren't paid in time. While staff check a receipt for one, it stays. */
export const lapseRegistrations = (world: World, time: number): void => {
  for (const registration of world.courseRegistrations) {
    const student = userOf(world, registration.SID);
    const deadline = courseOf(world, registration.Code).PaymentDeadline ?? time;
    if (deadline >= time || statusOf(world, student, registration) !== unpaid) continue;
    cancelRegistration(world, student, registration);
    student.LoginMessage.push(`「${titleOf(world, registration.Code)}」未有在限期前付款，報名已取消。`);
  }
};

/** True if the referrer is another student who has paid for the same course. */
export const mayRefer = (
  world: World,
  student: Account,
  referrer: number | undefined,
  course: CourseRecord,
): boolean =>
  Boolean(course.isEnableReferral) &&
  referrer !== student.ID &&
  registrationAround(world, referrer, course)?.Status === PAID;

/** What is still to be paid for a registration and its add-ons. */
export const coursePurchase = (
  world: World,
  student: Account,
  { Code, ReferralID }: TransactionDetail,
): Purchase => {
  const registration = ownRegistration(world, student, Code);
  const course = courseOf(world, registration.Code);
  const addOns = registration.AdditionItem.filter(({ Status }) => Status !== PAID);
  demand(registration.Status !== PAID || addOns.length > 0, REPEATED);
  demand(!ReferralID || mayRefer(world, student, Number(ReferralID), course), BAD_PAYMENT);
  const price = registration.Status === PAID ? 0 : registration.Price;
  const offer = ReferralID ? REFERRAL_OFFER : 0;
  const offerLeftForAddOns = Math.max(0, offer - price);
  return {
    price: Math.max(0, price - offer),
    extras: Math.max(0, sumOf(addOns.map(({ Price }) => Price)) - offerLeftForAddOns),
    CaseType: CaseType.coursePayment,
    Level: typeof course.Level === 'string' ? course.Level : null,
    complete: (charge) => {
      for (const paid of [registration, ...addOns]) paid.Status = PAID;
      return book(world, student, { Action: 'CR', ...charge });
    },
  };
};
