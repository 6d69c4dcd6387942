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
  /** The name under which analytics count the page. */
  screen: string;
  /** The account's `Status` once the step is saved. */
  status: number;
  /** Where the sign-up goes on, and the event that says so. */
  next:
    | 'AfterLoginTutorMain'
    | 'TutorExamPage'
    | 'StudentLastPage'
    | 'StudentLocationPage'
    | 'StudentPreferedSubjectsPage';
  event: string;
}

/** A step of the sign-up: saves its changes, one save at a time, and tells on the page's toast when that fails. */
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
   * Only once every change is saved do the account and the page move on. A status lost on the way would bring its
   * user back to an empty form at the next login; one that the server refuses stops nobody.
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
