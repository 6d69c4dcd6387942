import { t } from '@/i18n/Translations';
import type { CourseRecord } from '@/net/records';
import { DAY } from '@/tools/durations';

const TRIAL_PRICE_LIMIT = 40;

const isOldStudent = (course: CourseRecord) => (course.isOldStudent ?? 0) > 0;

const basePrice = (course: CourseRecord): number => {
  const { Price = 0, DiscountOldStudent = 0 } = course;
  return isOldStudent(course) ? Price - DiscountOldStudent : Math.max(Price, 0);
};

interface PriceStyle {
  /** False leaves out the number of lessons that the price covers. */
  withLessons?: boolean;
}

const priceText = (price: number, { Lesson = 0 }: CourseRecord, { withLessons = true }: PriceStyle) =>
  `$${price}${withLessons ? t('Course.perLessons', { lessons: Lesson > 1 ? Lesson : '' }) : ''}`;

export const getRealCoursePrice = (course: CourseRecord, style: PriceStyle = {}): string =>
  isOldStudent(course) || basePrice(course) > 0
    ? priceText(basePrice(course), course, style)
    : t('Course.free');

/** The earlier price, shown struck through; empty when there is none. */
export const getRealCoursePreviousPrice = (course: CourseRecord, style: PriceStyle = {}): string => {
  const { PreviousPrice = 0, Price = 0 } = course;
  const previous = PreviousPrice > 0 ? PreviousPrice : isOldStudent(course) ? Price : 0;
  return previous > 0 && previous !== basePrice(course) ? priceText(previous, course, style) : '';
};

export const earlyBirdDiscount = (
  { DiscountEarlyBird = 0, EarlyBirdDeadline = 0 }: CourseRecord,
  time: number,
) => (EarlyBirdDeadline > time ? Math.max(DiscountEarlyBird, 0) : 0);

/** The price of a registration. The early bird's discount needs the server's time: the phone's may be wrong. */
export const amountDue = (course: CourseRecord, serverTime?: number): number =>
  basePrice(course) - (serverTime === undefined ? 0 : earlyBirdDiscount(course, serverTime));

export const paymentDeadlineOf = ({ PaymentDeadline, RegisterDeadline = 0 }: CourseRecord): number =>
  PaymentDeadline || RegisterDeadline + DAY;

/** The analytics funnel to which a course belongs. */
export const funnelOf = ({ Price = 0 }: CourseRecord) => (Price < TRIAL_PRICE_LIMIT ? 'Trial' : 'Regular');

/** Only courses above this limit log the funnel's steps around a payment. */
export const isAboveTrialPrice = ({ Price = 0 }: CourseRecord): boolean => Price > TRIAL_PRICE_LIMIT;
