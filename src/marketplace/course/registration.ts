/*
 * Derives from a course record how far the student's registration has come, what is still to pay,
 * and how the register button reads and looks. The first entry of StudentInfo is taken as the
 * registration, and without one the course counts as neither paid nor kept. What depends on the
 * deadline takes the time as an argument, so callers should pass the same time to each of these
 * functions for one button.
 */
import { BRAND, Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { type CourseRecord, CourseRegistrationStatus } from '@/net/records';

const ALMOST_FULL = 50;
const FEW_LEFT = 70;
const ALARM = '#FC440F';

export const registrationOf = (course: CourseRecord) => course.StudentInfo?.[0];

export const isPaidFor = (course: CourseRecord): boolean =>
  registrationOf(course)?.Status === CourseRegistrationStatus.registered;

/** True if the student has registered, and the payment is still missing or being checked. */
export const isSeatKept = (course: CourseRecord): boolean =>
  Boolean(registrationOf(course)) && !isPaidFor(course);

/**
 * A status other than registered counts as unpaid, so add-ons can be due although the course
 * itself is paid.
 */
export const unpaidAddOns = (course: CourseRecord) =>
  (registrationOf(course)?.AdditionItem ?? []).filter(
    ({ Status }) => Status !== CourseRegistrationStatus.registered,
  );

export const hasSomethingUnpaid = (course: CourseRecord): boolean =>
  isSeatKept(course) || unpaidAddOns(course).length > 0;

/**
 * A receipt raises a registration to underReview but cannot lower a higher status, which is why
 * withPayment takes the maximum. It leaves the add-ons as they were.
 */
const { registered, underReview } = CourseRegistrationStatus;

/** The course after a payment of all that was due: by money that moves at once, or by a receipt that staff check. */
export const withPayment = (course: CourseRecord, isSettled: boolean): CourseRecord => ({
  ...course,
  StudentInfo: course.StudentInfo?.map((registration) => ({
    ...registration,
    Status: isSettled ? registered : Math.max(registration.Status, underReview),
    AdditionItem: registration.AdditionItem?.map((addOn) =>
      isSettled ? { ...addOn, Status: registered } : addOn,
    ),
  })),
});

export const hasSeats = ({ RemainQuota = 0 }: CourseRecord) => RemainQuota > 0;

export const isOpenForRegistration = (course: CourseRecord, time: number): boolean =>
  hasSeats(course) && (course.RegisterDeadline ?? 0) > time;

export const getCourseQuoteStatusText = ({ ApplyNumber, RemainQuota = 0 }: CourseRecord) => {
  // With applicants, a RemainQuota of 71 gives no text, 70 and 51 give few left, and 50 gives
  // almost full.
  if (!ApplyNumber || RemainQuota > FEW_LEFT) return undefined;
  return RemainQuota <= ALMOST_FULL
    ? { text: t('Course.almostFull'), color: ALARM, bold: false }
    : { text: t('Course.fewLeft'), color: Colors.SecondaryOrange, bold: true };
};

/** The text on the register button of a course's page. */
export const getButtonString = (course: CourseRecord, time: number): string => {
  // The order decides: a paid course keeps its text after the deadline, while an unpaid seat then
  // reads as over.
  if (isPaidFor(course)) return t('Course.button.registered');
  if ((course.RegisterDeadline ?? 0) <= time) return t('Course.button.over');
  if (isSeatKept(course)) return t('Course.button.unpaid');
  return t(hasSeats(course) ? 'Course.button.register' : 'Course.button.full');
};

export const getButtonColor = (course: CourseRecord, time: number): string => {
  if (isPaidFor(course) || (isSeatKept(course) && (course.RegisterDeadline ?? 0) >= time))
    return Colors.SecondaryOrange;
  return isOpenForRegistration(course, time) ? BRAND : Colors.LightGray;
};

export const isButtonDisabled = (course: CourseRecord, time: number): boolean =>
  !course.isRegistered && !isOpenForRegistration(course, time);
