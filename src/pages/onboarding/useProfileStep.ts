import { useRef } from 'react';
import type { AlertsHandle } from '@/components/dialogs/Alerts';
import { useWhileOpen } from '@/components/page/useAsk';
import { useBusy } from '@/components/page/useBusy';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { askRepeatable } from '@/net/askRepeatable';
import type { ServerRequest } from '@/net/envelope';
import { failureText } from '@/net/failureText';
import { requests } from '@/net/requests';

interface StepRow {
  /** The page's name in the analytics. */
  screen: string;
  /** The account's `Status` once the step is saved. */
  status: number;
  /** The next page, and the event that is logged on the way there. */
  next:
    | 'AfterLoginTutorMain'
    | 'TutorExamPage'
    | 'StudentLastPage'
    | 'StudentLocationPage'
    | 'StudentPreferedSubjectsPage';
  event: string;
}

/** One step of the sign-up. It saves the step's changes, one save at a time, and shows a failure in a toast. */
export const useProfileStep = ({ screen, status, next, event }: StepRow) => {
  const whileOpen = useWhileOpen();
  const [isSaving, whileBusy] = useBusy();
  const toast = useRef<AlertsHandle>(null);
  const say = (text: string) => toast.current?.startAlert(text);

  const nextPage = () => {
    AnalyticsManager.logEvent(event);
    navigate(next);
  };
  /**
   * Changes the account's status last: if a change got lost, the user would see an empty form at the next login. If
   * the server refuses the status, the user goes on all the same.
   */
  const save = (changes: readonly ServerRequest[], goOn = nextPage) =>
    whileBusy(async () => {
      const outcomes = await whileOpen(Promise.all(changes.map(askRepeatable)));
      const failure = outcomes.find((outcome) => outcome.kind !== 'done');
      if (failure) return say(failureText(failure));
      const progress = await whileOpen(askRepeatable(requests.updateAccountInfo({ Status: status })));
      if (progress.kind === 'noConnection') return say(failureText(progress));
      goOn();
    });

  return { screen, isSaving, save, nextPage, say, toast };
};

export type ProfileStep = ReturnType<typeof useProfileStep>;
