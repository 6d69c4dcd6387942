import { useEffect, useEffectEvent } from 'react';
import { errorDialog } from '../dialogs/errorDialog';
import type { PageHandle } from './usePage';

/** For a page that can't be used: when `problem` is a text, a dialog tells it, and closing that calls `leave`. */
export const useDeadEnd = (
  page: PageHandle,
  problem: string | false | undefined,
  leave: () => void,
): void => {
  const tell = useEffectEvent((text: string) =>
    page.openDialog({ ...errorDialog(text, leave), cancelable: false }),
  );
  useEffect(() => {
    if (problem) tell(problem);
  }, [problem]);
};
