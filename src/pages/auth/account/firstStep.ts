/*
 * Logs the screen and funnel events of a student's first profile step, then navigates there with
 * the given source.
 */
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';

const SOURCE_EVENTS: Record<string, string> = {
  Notes: 'Funnel_Student_Step_1a',
  Video: 'Funnel_Student_Step_1b',
};

/** Opens the first step of a new student's profile. */
export const openStudentStep = (source: string): void => {
  AnalyticsManager.setCurrentScreen('S_Student_First_Step_1');
  AnalyticsManager.logEvent('Funnel_Student_Step_1');
  const event = SOURCE_EVENTS[source];
  // A source outside the table logs only the general funnel event.
  if (event) AnalyticsManager.logEvent(event);
  navigate('StudentSexPage', { source });
};
