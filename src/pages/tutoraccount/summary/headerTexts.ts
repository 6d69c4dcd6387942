/*
 * Turns a response time into a short phrase, choosing between half an hour, a number of hours and
 * more than a day.
 */
import { textsOf } from '@/i18n/Translations';
import { MINUTE } from '@/tools/durations';

const text = textsOf('Tab4_Tutor.TutorAccountSummaryPage');

/** Empty for a tutor who hasn't answered anybody yet. */
export const responseText = (time = 0): string => {
  if (time <= 0) return '';
  // Dropping the part minute keeps 30 * MINUTE - 1 at 29, below the first limit.
  const minutes = Math.floor(time / MINUTE);
  if (minutes < 30) return text('within30mins') + text('reply');
  if (minutes >= 24 * 60) return text('moreThan1Day') + text('reply');
  // Hours round up: 61 minutes read as 2, and 1439 as 24.
  return text('withinHr', { responseTime: Math.ceil(minutes / 60) }) + text('reply');
};
