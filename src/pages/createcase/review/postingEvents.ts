/*
 * Logs the events that follow a posted case: those the caller names, the steps of the funnel, and
 * two for Facebook. The funnel's events share one payload with a fixed choice of fields, so a
 * field added to the draft stays out until it is listed there. Nothing is returned.
 */
import { getTutorialPrice } from '@/data/fees';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { firstArea, isGroupCase } from '@/marketplace/case/caseRules';
import type { CaseDraft } from '@/net/records';
import { pick } from '@/net/requests/pick';
import { getAnalyticsEventSubjectType } from '@/tools/subjects';

/** How the student came to post a case. */
export interface Funnel {
  /** Logged first. Each event carries the case. */
  createEvents: readonly string[];
  /**
   * A source without a step of its own counts like none.
   */
  source?: string;
  /**
   * Becomes the end of the last funnel event's name.
   */
  kind: 'normal' | 'online' | 'group';
}

const STEP_OF_SOURCE = new Map([
  ['search_promote', '2c'],
  ['favourite_tutor', '2d'],
  ['new_stu_ac', '2e'],
]);

/** What the analytics services may get of a case: neither the student's address nor anything that a student can type. */
const payloadOf = (record: CaseDraft) => ({
  ...pick(
    record,
    'Level',
    'Price',
    'ChargeMode',
    'PriceRange',
    'Lang',
    'TutorialMode1',
    'TutorialMode2',
    'CaseType',
    'TutorSex',
    'StudentSex',
    'NumberLeson',
    'HourPerLesson',
    'SalaryBase',
    'Time',
    'TimeMode',
    'NumOfClass',
    'LessonSchedule',
    'TutorIDList',
    'ExamType',
  ),
  Subject: record.Subject[0],
  TutorialMode3: isGroupCase(record) ? record.TutorialMode3 : null,
  Address: firstArea(record),
});

export const logPosting = (
  record: CaseDraft,
  ID: number,
  { createEvents, source = '', kind }: Funnel,
): void => {
  // Taken off the manager, so it runs without `this` and mustn't rely on it.
  const { logEvent } = AnalyticsManager;
  const payload = payloadOf(record);
  // Logs a step twice, the second time with the type of subject in its name.
  const logStep = (step: string, params?: typeof payload) => {
    logEvent(`Funnel_Student_Step_${step}`, params);
    logEvent(
      `Funnel_Student_Step_${step}_${getAnalyticsEventSubjectType(record.ExamType, record.Subject)}`,
      params,
    );
  };
  // The source comes before the tutors: 'favourite_tutor' gives 2d even when some are invited.
  // Without a known source, one invited tutor gives 2a and none gives 2b.
  const step = STEP_OF_SOURCE.get(source) ?? (record.TutorIDList.length > 0 ? '2a' : '2b');
  for (const event of createEvents) logEvent(event, payload);
  logStep(step, payload);
  // Step 3 is logged without the payload.
  if (step === '2a') logStep('3');
  logStep('2', payload);
  logEvent(`Funnel_Student_Step_2_${kind}`);

  // Only the first subject counts for the value, as in the payload.
  const value = getTutorialPrice({ ...record, Subject: record.Subject.slice(0, 1) });
  logEvent('fb_mobile_achievement_unlocked', { fb_description: 'confirm case' });
  logEvent(
    'fb_mobile_add_to_cart',
    {
      fb_currency: 'HKD',
      fb_content_id: String(ID),
      fb_content: JSON.stringify(JSON.stringify([{ id: String(ID), quantity: 1 }])),
      content_type: 'product',
      fb_content_type: 'product',
      _valueToSum: value,
    },
    value,
  );
};
