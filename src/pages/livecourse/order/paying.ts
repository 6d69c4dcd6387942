import type { PageHandle } from '@/components/page/usePage';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { showStudentHome } from '@/managers/targets';
import { usePageKey } from '@/managers/useParams';
import { isPaidFor, registrationOf, withPayment } from '@/marketplace/course/registration';
import { isSettledAtOnce } from '@/marketplace/money/platforms';
import { type CourseRecord, CourseRegistrationStatus, type TransactionPlatform } from '@/net/records';
import { requests } from '@/net/requests';
import { isAboveTrialPrice } from '../common/coursePrice';
import { requireStudent } from '../common/ways';
import { words } from '../common/words';
import { dueFor, handOff, isAnythingDue } from './handOff';

export const logPaymentStep = (course: CourseRecord, step: 'Regular_S5' | 'Regular_S6'): void => {
  if (isAboveTrialPrice(course)) AnalyticsManager.logEvent(step, { Code: course.Code });
};

/** The server's time, if the payment is still allowed; otherwise the page says why not. */
const timeToPay = async (page: PageHandle, { PaymentDeadline = 0 }: CourseRecord) => {
  const clock = await page.submit(requests.getServerTime());
  if (!clock) return undefined;
  const { serverTime } = clock.value;
  if (PaymentDeadline > serverTime) return serverTime;
  page.showError(words('paymentOver'));
  return undefined;
};

/** Opens the payment of what is still due, and returns to this page. `onPaid` gets the course as it then is. */
export const usePayLater = (page: PageHandle, onPaid: (paid: CourseRecord) => void) => {
  const go_back_key = usePageKey();
  return async (course: CourseRecord) => {
    if (registrationOf(course)?.Status === CourseRegistrationStatus.underReview)
      return navigate('StudentLivePaymentStatusPage', { courseInfo: course });
    const serverTime = await timeToPay(page, course);
    if (serverTime === undefined) return;
    logPaymentStep(course, 'Regular_S5');
    const paymentSuccess = (method: TransactionPlatform) => {
      logPaymentStep(course, 'Regular_S6');
      onPaid(withPayment(course, isSettledAtOnce(method)));
    };
    const due = dueFor(course, serverTime);
    navigate('StudentAccountDepositPage', { ...handOff(course, due), go_back_key, paymentSuccess });
  };
};

/** Opens the payment of what is still due, and returns to the home page. */
const payAndGoHome = async (page: PageHandle, course: CourseRecord) => {
  const due = dueFor(course);
  if (!isAnythingDue(due) || !(await timeToPay(page, course))) return;
  const { caseDetail } = handOff(course, due);
  navigate('StudentAccountDepositPage', { caseDetail, paymentSuccess: showStudentHome });
};

/**
 * The first step after a tap on a detail page's register button. True for a student who hasn't registered yet. A guest
 * is asked to log in, and a registered student goes to the registration's status or payment.
 */
export const admitsNewcomer = (page: PageHandle, course: CourseRecord): boolean => {
  if (!requireStudent('C_StudentOnlineTutorial')) return false;
  const registration = registrationOf(course);
  if (!registration) return true;
  if (isPaidFor(course) || registration.Status === CourseRegistrationStatus.underReview) {
    navigate('StudentLivePaymentStatusPage', { courseInfo: course });
    return false;
  }
  AnalyticsManager.logEvent('C_Student_LiveTutorial_Payment');
  payAndGoHome(page, course);
  return false;
};
