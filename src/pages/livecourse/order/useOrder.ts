/*
 * Checks an order, sends it and leads the student on to payment or to the success page. `place`
 * stops at a rule the order breaks; otherwise `applyCourse` runs inside the page's `submit` and
 * returns what is due, from which `leadOn` picks the next page. When the server refuses or its
 * reply is lost, the course is read again to see whether a registration stands, instead of the
 * order being sent twice. `isPlaced` is set after a success, and from then on `place` opens the
 * applied course.
 */
import { useState } from 'react';
import type { PageHandle } from '@/components/page/usePage';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { goBackTo, navigate } from '@/managers/navigation';
import { showStudentHome } from '@/managers/targets';
import { usePageKey, useParams } from '@/managers/useParams';
import { ask } from '@/net/ask';
import { unwitnessed } from '@/net/askChecked';
import { askAfterLoss } from '@/net/askRepeatable';
import type { Failure } from '@/net/failureText';
import type { CourseRecord } from '@/net/records';
import { requests } from '@/net/requests';
import { done, isReplyLost, type Result } from '@/net/results';
import { amountDue, funnelOf } from '../common/coursePrice';
import { FIELDS } from '../common/fields';
import { firstOf } from '../common/loading';
import { words } from '../common/words';
import { type Due, dueFor, handOff, isAnythingDue } from './handOff';
import { addOnEntries, type Order, orderProblem } from './orderRules';
import { logPaymentStep } from './paying';

/** Sends the order once, then opens its payment or the success page. */
export const useOrder = (page: PageHandle) => {
  const pageKey = usePageKey();
  // Without a key from the page before, this form's own key is the place to go back to.
  const { go_back_key = pageKey } = useParams<'StudentTutorialRegisterPage'>();
  const [isPlaced, setIsPlaced] = useState(false);

  const leadOn = (course: CourseRecord, due: Due) => {
    if (!isAnythingDue(due)) return navigate('StudentTutorialSuccessPage', { courseInfo: course });
    navigate('StudentAccountDepositPage', {
      ...handOff(course, due),
      go_back_key,
      goBackAction: showStudentHome,
      paymentSuccess: (method) => {
        logPaymentStep(course, 'Regular_S6');
        // After a payment from the wallet, the payment page would return to this form, so go further back.
        if (method === 'Scholarship') goBackTo(go_back_key);
      },
    });
  };

  const place = async (course: CourseRecord, order: Order) => {
    if (isPlaced) return navigate('StudentLiveAppliedDetailPage', { CourseCode: course.Code });
    const problem = orderProblem(course, order);
    if (problem) return page.showError(problem);
    const placed = await page.submit(() => applyCourse(course, order), { onFailure: registrationFailure });
    if (!placed) return;
    // This comes before leaving the form, so a student who returns to it can't send the order
    // again.
    setIsPlaced(true);
    // `isEarlier` is taken out here, so that what goes on to the payment page is a plain `Due`.
    const { isEarlier, ...due } = placed.value;
    AnalyticsManager.logEvent('C_Student_LiveTutorial_Payment');
    AnalyticsManager.logEvent(funnelOf(course) === 'Trial' ? 'Trial_S3' : 'Regular_S4', {
      Code: course.Code,
    });
    if (isEarlier) page.showError(words('order.earlierStands'), () => leadOn(course, due));
    else leadOn(course, due);
  };

  return { isPlaced, place };
};

/**
 * A refusal gets the general error text; for other kinds of failure this gives no text of its own.
 */
export const registrationFailure = ({ kind }: Failure) =>
  kind === 'refused' ? words('systemError') : undefined;

interface Placed extends Due {
  /** True when an earlier order stands, so that this form's answers don't count. */
  isEarlier?: boolean;
}

/** What the student still has to pay for an existing registration; undefined when there is none. */
const registeredDue = async (course: CourseRecord): Promise<Due | undefined> => {
  const { Code } = course;
  const held = firstOf(
    await askAfterLoss(requests.getTutorCourseDetail({ Code, dataField: FIELDS.order() })),
  );
  // A failed lookup also ends as undefined, so the caller can't take undefined as proof that no
  // registration exists.
  return held.kind === 'done' && held.value?.isRegistered ? dueFor(held.value) : undefined;
};

/** Registers the student. After a lost reply, looks for the registration at once: later answers wouldn't reach it. */
const applyCourse = async (course: CourseRecord, order: Order): Promise<Result<Placed>> => {
  const AdditionItem = addOnEntries(order);
  const { sfAddress } = order;
  const outcome = await ask(
    requests.applyTutorCourse({
      Code: course.Code,
      RequiredField: order.requiredField,
      Address: sfAddress ? `${sfAddress.id} ${sfAddress.address}` : null,
      AdditionItem,
      NotesLang: order.notesLang,
    }),
  );
  // The price is worked out for the server's time in the reply, not for the device's clock.
  if (outcome.kind === 'done')
    return done({ Price: amountDue(course, outcome.value.serverTime), AdditionItem });
  // Without a connection and with no reply lost, there is nothing to look up, so the failure goes
  // back as it is.
  if (outcome.kind === 'noConnection' && !isReplyLost(outcome)) return outcome;
  const due = await registeredDue(course);
  // A registration found after a refusal must come from an earlier order. After a lost reply, it
  // is taken as the work of this one.
  if (due) return done({ ...due, isEarlier: outcome.kind === 'refused' });
  return unwitnessed(outcome);
};
