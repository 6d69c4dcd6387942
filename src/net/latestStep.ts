import { startWatch } from '@/platform/clock';
import { AppStatusManager } from '@/session/AppStatusManager';
import { LONGEST_LAG } from './lastChange';

/** Remembers what the user did last, as long as the platform's records may not show it yet. */
export const createLatestStep = <Step>() => {
  let latest: { step: Step; userId: number | null; age: () => number } | undefined;
  return {
    note(step: Step): void {
      latest = { step, userId: AppStatusManager.getId(), age: startWatch() };
    },
    forget(): void {
      latest = undefined;
    },
    /** Undefined once the records must show the step, and for any other user. */
    current: (): Step | undefined =>
      latest?.userId === AppStatusManager.getId() && latest.age() <= LONGEST_LAG ? latest.step : undefined,
  };
};
